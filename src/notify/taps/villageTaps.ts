import { createStore } from '@/app/runtime/store';

const VILLAGE_PUSH_TYPES = ['village_feeling', 'village_gift', 'village_likes'] as const;

export type VillageTap = { type: (typeof VILLAGE_PUSH_TYPES)[number]; id: string | null };

type Data = Readonly<Record<string, string>>;

/** Null when the notification isn't the village's. */
export function villageTapOf(data: Data): VillageTap | null {
  const type = VILLAGE_PUSH_TYPES.find((known) => known === data.type);
  return type ? { type, id: data.id || null } : null;
}

/** The tap that waits until the app can show where it leads; a newer one takes its place. */
export const pendingVillageTap = createStore<VillageTap | null>(null);

/** Those of this run: what is reported twice is followed once. */
const heldBefore = new Set<string>();

/** Tells whether the notification is the village's. */
export function holdVillagePushTap(data: Data, messageId?: string | null): boolean {
  const tap = villageTapOf(data);
  if (!tap) return false;
  const mark = tap.id ?? messageId;
  const key = mark ? `${tap.type}:${mark}` : tap.type;
  if (!heldBefore.has(key)) {
    heldBefore.add(key);
    pendingVillageTap.set(tap);
  }
  return true;
}
