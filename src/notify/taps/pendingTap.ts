import type { TapData } from '@/app/navigation/links/TapKind';
import { createStore } from '@/app/runtime/store';
import { tapKindOf } from './tapKinds';

/** The tap that waits until the app can show where it leads; a newer one takes its place. */
export const pendingTap = createStore<TapData | null>(null);

/** Taps of this run: what is reported twice is followed once. */
const heldBefore = new Set<string>();

export function holdTap(data: TapData, messageId?: string | null): void {
  if (!tapKindOf(data)?.open) return;
  const key = [data.type, data.id || messageId].join(':');
  if (heldBefore.has(key)) return;
  heldBefore.add(key);
  pendingTap.set(data);
}
