import type { ImageSourcePropType } from 'react-native';

/** A day of the week in which the user has written, and the sticker that it wears. */
type WidgetDay = { date: string; moodId: number };

/** Everything that decides how the widget looks, but for the pictures. */
export type WidgetSummary = {
  /** The last seven days, as far as something was written. */
  days: readonly WidgetDay[];
  streak: number;
  streakPaused: boolean;
  /** The user may have hidden the number. */
  showStreak: boolean;
  /** "S" to "S", from Sunday on. */
  weekdayLetters: readonly string[];
};

/** What one drawing is made from. */
export type WidgetData = Omit<WidgetSummary, 'days'> & {
  days: readonly { date: string; picture: ImageSourcePropType }[];
  /** The user's cat as it is dressed; null for the one that everybody knows. */
  nollo: ImageSourcePropType | null;
};
