import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '@/app/navigation/routes';
import { useIsFloatingTabBar } from '@/app/screen/tabBar/tabBarInsets';
import { leaveEditorForBackup } from '@/editor/screen/leaving/leaveEditorForBackup';
import { useSettings } from '@/ui/locale/SettingsContext';
import { tellFailure } from '@/ui/toast/tellUser';

/** A backup may still have it: a press on the toast leads there. */
export function useTellMissingRecording() {
  const { t } = useSettings().i18n;
  const navigation = useNavigation<Navigation>();
  const isInRoom = useIsFloatingTabBar();
  return () =>
    tellFailure(t('voiceNote.unavailableTitle'), t('voiceNote.unavailableMessage'), () =>
      leaveEditorForBackup(navigation, isInRoom),
    );
}
