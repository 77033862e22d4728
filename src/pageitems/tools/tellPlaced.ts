import { capture } from '@/app/analytics/capture';
import { notificationAsync } from '@/settings/haptics/haptics';

/** Something new lies on the page. */
export function tellPlaced(source: 'sticky_note' | 'text_box'): void {
  capture('journal_item_placed', { source });
  void notificationAsync('success');
}
