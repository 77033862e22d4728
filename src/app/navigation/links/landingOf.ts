import type { AppLink } from './appLinks';

export type LandingHome = {
  isVillageOn: boolean;
  /** The season pass is on and a season covers today. */
  isPassOpen: boolean;
  isRoomReady: boolean;
  /** A first-run moment is under way. */
  isBlocked: boolean;
};

/** What becomes of a link: only one that may open something waits for the room. */
export function landingOf(link: AppLink, home: LandingHome): 'wait' | 'open' | 'hold' | 'drop' {
  const isAllowed = link.kind === 'pass' ? home.isPassOpen : home.isVillageOn;
  if (isAllowed && !home.isRoomReady) return 'wait';
  if (isAllowed && !home.isBlocked) return 'open';
  return link.kind === 'village' ? 'hold' : 'drop';
}
