import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/ui/buttons/PillButton';
import { useSettings } from '@/ui/locale/SettingsContext';
import { BarToast } from '@/ui/toast/BarToast';
import { SecurityPillToast } from '@/ui/toast/SecurityPillToast';
import { showTextToast } from '@/ui/toast/showTextToast';
import { TextToast } from '@/ui/toast/TextToast';

const HEART =
  '<svg viewBox="0 0 24 24"><path fill="#FFCDD2" d="M12 20C4 14 3 10 4 7.500C5.500 4 10 4 12 7.500C14 4 18.500 4 20 7.500C21 10 20 14 12 20Z"/></svg>';

export function Toasts() {
  const { t } = useSettings().i18n;
  const text = t('noteDeleted');
  const action = { label: t('edit'), onPress: () => showTextToast(t('done')) };
  return (
    <View style={styles.column}>
      <TextToast text={text} />
      <TextToast text={text} icon={HEART} />
      <TextToast text={t('settingsPage.languageFailed')} action={t('edit')} onPress={() => undefined} />
      <SecurityPillToast tone="success" text={text} />
      <SecurityPillToast tone="error" text={t('settingsPage.languageFailed')} />
      <BarToast tone="success" position="top" text1={text} text2={t('done')} />
      <BarToast tone="fail" position="top" text1={t('error')} />
      <View style={styles.row}>
        <PillButton
          testID="toast"
          label="toast"
          variant="outline"
          style={styles.grows}
          onPress={() => showTextToast(text, { action })}
        />
        <PillButton
          label="toast at the top"
          variant="outline"
          style={styles.grows}
          onPress={() => showTextToast(text, { position: 'top', icon: HEART })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  grows: { flexGrow: 1 },
});
