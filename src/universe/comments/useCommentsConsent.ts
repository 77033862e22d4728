import { entriesState } from '@/data/entries/entriesState';
import { askNotificationPermissionAsync } from '@/notify/permission/notificationPermission';
import { useSettings } from '@/ui/locale/SettingsContext';
import { useConsentFlow } from '../consent/useConsentFlow';
import { generateNow } from './commentRuns';
import { pickConsentEntry } from './decideComment';

/** Whoever says yes gets a first comment at once. */
export function useCommentsConsent() {
  const { i18n } = useSettings();
  return useConsentFlow('comments', () => {
    void askNotificationPermissionAsync('nollo_comments_consent');
    const noteUniqueId = pickConsentEntry(entriesState.get().allNotes)?.unique_id;
    if (noteUniqueId) void generateNow({ noteUniqueId, i18n, isShownAtOnce: true });
  });
}
