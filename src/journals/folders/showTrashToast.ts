import { showToast } from '@/ui/toast/showToast';

/** Where no status bar keeps it off the screen's edge. */
const SMALLEST_OFFSET = 8;

/** Tells at the top of the screen that something was deleted. */
export function showTrashToast(text: string, top: number) {
  const topOffset = Math.max(top, SMALLEST_OFFSET);
  showToast({ type: 'noteToast', text1: text, props: { icon: 'trash' }, position: 'top', topOffset });
}
