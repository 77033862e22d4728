import type { Point } from '@/care/stage/careZoom';
import type { RoomCharacterId } from '@/room/catalogue/characters';
import type { Outfit } from '@/room/catalogue/wardrobe';

/** A friend's cat that visits, and can be looked after like one's own. */
export type CareGuest = {
  /** The friend's. */
  id: string;
  character: RoomCharacterId;
  outfit: Outfit;
  name: string;
  /** Where it stands, in points of the room. */
  at: Point;
  home: GuestHome;
};

/** The way back to its own house, and what is said about it. */
export type GuestHome = {
  title: string;
  note: string;
  confirm: string;
  /** Said once it is on its way. */
  sent: string;
  /** Whether it went. */
  send: () => boolean | Promise<boolean>;
};
