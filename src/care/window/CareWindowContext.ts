import { createContext, use } from 'react';
import type { CareArbiter } from '@/care/actor/careArbiter';
import type { CareActor } from '@/care/actor/useCareActorModel';
import type { GuestHome } from '@/care/guest/CareGuest';
import type { CareView } from '@/care/stage/careView';
import type { RoomCharacterId } from '@/room/catalogue/characters';
import type { CareActionId } from './actions';

/** What every action needs of the time close to the cat. */
export type CareWindowValue = {
  actor: CareActor;
  arbiter: CareArbiter;
  view: CareView;
  /** Whose tray is open. */
  selected: CareActionId;
  isClosing: boolean;
  reduceMotion: boolean;
  /** The cat's. */
  name: string;
  character: RoomCharacterId;
  /** The friend whose cat it is; null for one's own. */
  guestId: string | null;
  guestHome: (Omit<GuestHome, 'sent' | 'send'> & { sending: boolean; send: () => void }) | null;
  /** One action was counted. */
  counted: () => void;
};

export const CareWindowContext = createContext<CareWindowValue | null>(null);

export function useCareWindow(): CareWindowValue {
  const value = use(CareWindowContext);
  if (!value) throw new Error('useCareWindow: outside the care window');
  return value;
}
