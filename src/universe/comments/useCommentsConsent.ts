import { askNotificationPermissionAsync } from '@/app/runtime/notificationPermission';
import { entriesState } from '@/data/entries/entriesState';
import { useSettings } from '@/ui/locale/SettingsContext';
import { useConsentFlow } from '../consent/useConsentFlow';
import { generateNow } from './commentRuns';
import { pickConsentEntry } from './decideComment';
import { forgetWishes } from './waitingWishes';

/** A yes brings a first comment at once. What waited since an earlier yes isn't part of this one. */
export function useCommentsConsent() {
  const { i18n } = useSettings();
  function begin() {
    void askNotificationPermissionAsync('nollo_comments_consent');
    const noteUniqueId = pickConsentEntry(entriesState.get().allNotes)?.unique_id;
    if (noteUniqueId) void generateNow({ noteUniqueId, i18n, isShownAtOnce: true });
  }
  return useConsentFlow('comments', begin, forgetWishes);
}
