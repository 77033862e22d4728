import type { StreakPopupShow } from '@/streaks/popup/rules/decideStreakPopup';

/** A streak to celebrate once the note is in the jar, and the `DayKey` of the note. */
export type PendingStreakPopup = { decision: StreakPopupShow; day: string };

/** Where the jar stands on its screen: its width, and its top in the window. */
type JarPlace = { jarWidth?: number; jarTop?: number };

/** The screens of the thanks tab, and what they are given. Nonces are times in milliseconds; each new one counts once. */
export type ThanksRoutes = {
  ThanksJar:
    | {
        /** A note was kept. */
        savedNonce?: number;
        streakPopup?: PendingStreakPopup;
        /** The composer was closed with words in it. */
        unsavedCloseNonce?: number;
      }
    | undefined;
  /** `source` is who sends the user there, for the reports. */
  ThanksComposer: ({ source?: 'entry_rule' | 'milestone' | 'invite' } & JarPlace) | undefined;
  ThanksTuck: { uniqueId: string; streakPopup?: PendingStreakPopup } & JarPlace;
  /** From the jar, the paper comes out of it; from the list, the screen only fades in. */
  ThanksReading: { uniqueId: string; source: 'jar' | 'list'; editedNonce?: number };
  ThanksEdit: { uniqueId: string; source: 'jar' | 'list' };
  ThanksList: undefined;
  ThanksStyles: undefined;
  /** A month is a key such as "2026-03". */
  ThanksBook: { monthKey: string };
  ThanksExportSelect: undefined;
  /** In ascending order. */
  ThanksExportSummary: { monthKeys: readonly string[] };
  ThanksExportPages: { monthKeys: readonly string[] };
  ThanksShare: { uniqueId: string };
};
