import { giftSaveOf } from '@/editor/entry/giftSaveOf';
import type { EntryScreen } from '@/editor/parts/EntryScreen';
import { useEntryHold } from '@/editor/parts/useEntryHold';

/** Friends come once Done is pressed, or at the latest before the entry closes. */
export function GiftVisits({ entry, gift, holds }: EntryScreen) {
  useEntryHold(holds, {
    afterDone: (tellSaved) => gift.onSaveTapped(giftSaveOf(entry.fields.get()), tellSaved),
    onLeave: gift.onLeave,
    beforeLeave: (way) => (way === 'back' ? gift.playBeforeLeave(giftSaveOf(entry.fields.get())) : null),
  });
  return null;
}
