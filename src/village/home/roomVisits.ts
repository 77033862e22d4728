import { createStore } from '@/app/runtime/store';
import type { VillageGuest } from '../feelings/villageGuests';
import type { InboxGift } from '../records/VillageInbox';

/** What the user has tapped in the room; it leaves before the next one comes. */
type Opened<Thing> = {
  thing: Thing;
  phase: 'showing' | 'leaving';
  /** The user wants to send it home. */
  isGoing?: boolean;
} | null;

export const openedGuest = createStore<Opened<VillageGuest>>(null);
export const openedBox = createStore<Opened<InboxGift>>(null);

/** What has left already stays away: a late answer closes its sheet once more. */
const leaving =
  <Thing>(thing: Thing) =>
  (opened: Opened<Thing>): Opened<Thing> =>
    opened?.thing === thing ? { ...opened, phase: 'leaving' } : opened;

export const leaveGuest = (thing: VillageGuest): void => openedGuest.set(leaving(thing));
export const leaveBox = (thing: InboxGift): void => openedBox.set(leaving(thing));

export function openGuest(thing: VillageGuest, isGoing: boolean): void {
  if (!openedGuest.get() && !openedBox.get()) openedGuest.set({ thing, phase: 'showing', isGoing });
}

export function openBox(thing: InboxGift): void {
  if (!openedGuest.get() && !openedBox.get()) openedBox.set({ thing, phase: 'showing' });
}
