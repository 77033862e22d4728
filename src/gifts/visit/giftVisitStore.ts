import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import type { CardVisit } from '@/gifts/cards/TreasureCard';
import type { GiftSetCompletion } from '@/gifts/ledger/giftRules';

export type GiftToast = CardVisit & {
  completion: GiftSetCompletion | null;
  /** The page was dark; the app's theme decides without it. */
  dark?: boolean;
  /** Brings the treasure into sight on its page. */
  reveal?: () => void;
  /** How much of the screen's lower end it keeps clear of. */
  bottom?: number;
  /** The friend looks over the half of the toast where lines start, and so not over its treasure. */
  friendAtStart?: boolean;
  /** It lies after the end of the entry. */
  atEnd?: boolean;
};

/** Each time that a toast is shown it is another one. */
export type GiftToastRecord = GiftToast & { id: number };

export type GiftVisitSnapshot = {
  playing: boolean;
  toast: GiftToastRecord | null;
  card: GiftToastRecord | null;
};

const store = createStore<GiftVisitSnapshot>({ playing: false, toast: null, card: null });
let shown = 0;

const change = (next: Partial<GiftVisitSnapshot>) =>
  store.set((now) =>
    Object.entries(next).every(([name, value]) => now[name as keyof GiftVisitSnapshot] === value)
      ? now
      : { ...now, ...next },
  );

/** What of a friend's visit shows over the screens: one after the other. */
export const useGiftVisitState = (): GiftVisitSnapshot => useStore(store);
export const giftVisitState = store.get;
export const setGiftVisitPlaying = (playing: boolean): void => change({ playing });
export const showGiftToast = (toast: GiftToast): void => change({ toast: { ...toast, id: (shown += 1) } });
export const hideGiftToast = (): void => change({ toast: null });
export const openGiftCard = (card: GiftToastRecord): void => change({ toast: null, card });
export const closeGiftCard = (): void => change({ card: null });
