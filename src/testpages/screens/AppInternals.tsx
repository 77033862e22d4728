import { Image } from 'expo-image';
import { useEffect, useRef, useState, useSyncExternalStore, type ComponentRef, type RefObject } from 'react';
import {
  Modal,
  Pressable,
  Image as PlainImage,
  ScrollView,
  StyleSheet,
  Text,
  TextInput,
  View,
} from 'react-native';
import { activeTab } from '@/platform/activeTab';
import { alerts } from '@/platform/alert';
import { appState } from '@/platform/appState';
import { onBack } from '@/platform/back';
import { files } from '@/platform/files';
import { keyboard } from '@/platform/keyboard';
import {
  CaptureFrame,
  EditFrame,
  PreviewFrame,
  type CaptureFrameHandle,
  type EditFrameHandle,
  type PageMeasures,
} from '@/platform/webframe';
import { EDITOR_HTML, EDITOR_SCRIPT } from '../editorPage';
import { services } from '../services';

const SHEET = { width: 794, height: 400 };

type Pieces = {
  camera: RefObject<CaptureFrameHandle | null>;
  editor: RefObject<EditFrameHandle | null>;
  polaroid: RefObject<ComponentRef<typeof View> | null>;
  setSheet: (html: string) => void;
};

declare global {
  var appInternals: typeof services & Pieces;
}

/** Gives journeys access to all device services, and renders a sample of each component that they test. */
export default function AppInternals() {
  const [areFilesReady, setFilesReady] = useState(false);
  const [typed, setTyped] = useState('');
  const [isLost, setLost] = useState(false);
  const [sheet, setSheet] = useState('');
  const [measures, setMeasures] = useState<PageMeasures>();
  const [backPresses, setBackPresses] = useState(0);
  const editor = useRef<EditFrameHandle>(null);
  const camera = useRef<CaptureFrameHandle>(null);
  const polaroid = useRef<ComponentRef<typeof View>>(null);
  const tab = useSyncExternalStore(activeTab.subscribe, activeTab.state);
  const alert = useSyncExternalStore(alerts.subscribe, alerts.current);
  const isTyping = useSyncExternalStore(keyboard.subscribe, keyboard.isShown);
  const app = useSyncExternalStore(appState.subscribe, appState.current);

  useEffect(() => {
    void files.ready().then(() => setFilesReady(true));
    globalThis.appInternals = { ...services, camera, editor, polaroid, setSheet };
    return onBack(() => {
      setBackPresses((presses) => presses + 1);
      return true;
    });
  }, []);

  if (!areFilesReady) return null;
  const picture = files.address('document/', 'photo.png');
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text testID="state">{JSON.stringify({ tab, isTyping, app, backPresses, isLost, measures })}</Text>
      <View ref={polaroid} style={styles.polaroid}>
        <Image testID="expo-image" source={picture} style={styles.photo} />
        <PlainImage testID="plain-image" source={{ uri: picture }} style={styles.photo} tintColor="#3355cc" />
        <Text>A day at the sea</Text>
      </View>
      <TextInput testID="field" placeholder="field" />
      <EditFrame
        ref={editor}
        html={EDITOR_HTML}
        script={EDITOR_SCRIPT}
        onLoad={() => setTyped('(empty)')}
        onMessage={setTyped}
        onLost={() => setLost(true)}
        style={styles.editor}
      />
      <Text testID="typed">{typed}</Text>
      {sheet !== '' && <PreviewFrame html={sheet} sheet={SHEET} width={300} />}
      {sheet !== '' && (
        <CaptureFrame
          ref={camera}
          html={sheet}
          width={SHEET.width}
          root="#sheet"
          blocks=".block"
          onMeasured={setMeasures}
          onFailed={setTyped}
        />
      )}
      <Modal visible={alert !== null} transparent>
        <View style={styles.alert}>
          <Text>{alert?.title}</Text>
          {alert?.buttons.map((button) => (
            <Pressable key={button.text} role="button" onPress={() => alerts.press(button)}>
              <Text>{button.text}</Text>
            </Pressable>
          ))}
        </View>
      </Modal>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 12 },
  polaroid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12, backgroundColor: '#fff6e5' },
  photo: { width: 120, height: 120, borderRadius: 12 },
  editor: { height: 120, borderWidth: 1 },
  alert: { margin: 40, padding: 20, backgroundColor: 'white' },
});
