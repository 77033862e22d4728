import type { Days, StreakPause } from '@/streaks/days/bridges';
import type { StreakFirewood } from '@/streaks/days/firewood';
import type { StreakSaveTier } from './freeSaveTier';

/** What the buttons need that save a day or wake an ember. */
export type SaveActions = {
  /** The user's coins. */
  balance: number;
  tier: StreakSaveTier;
  /** A save is running. */
  busy?: boolean;
  onCoinRepair: () => void;
  onFreeRepair: () => void;
  onRetry: () => void;
  /** On a card of the page. */
  compact?: boolean;
};

export type SaveReceipt = { method: 'coins'; balance: number } | { method: 'plus_free'; remaining: number };

export type SavedStreak = {
  kind: 'repaired';
  /** The streak as it is now. */
  count: number;
  today: string;
  writtenDays: Days;
  savedDays: Days;
  pauses: readonly StreakPause[];
  firewood: StreakFirewood | null;
  receipt: SaveReceipt;
  /** The one that was woken. */
  ember?: { lostCount: number };
  onWriteToday: () => void;
  onLater: () => void;
};

export type MissedDay = SaveActions & { kind: 'offer'; lostCount: number };
export type GlowingEmber = SaveActions & {
  kind: 'ember';
  lostCount: number;
  progress: number;
  /** False when its days are for sale elsewhere. */
  restore?: boolean;
  onWriteToday: () => void;
};

export type StreakSaveSheetProps = {
  visible: boolean;
  content: MissedDay | GlowingEmber | SavedStreak;
  onDismiss: () => void;
  onShown?: () => void;
  onHidden: () => void;
};
