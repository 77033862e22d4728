import type { ThanksNote } from './store/ThanksNote';

/** The screens of the thanks tab, and what they are given. Nonces are times in milliseconds; each new one counts once. */
export type ThanksRoutes = {
  ThanksJar:
    | {
        /** A note was kept. */
        savedNonce?: number;
        /** The composer was closed with words in it. */
        unsavedCloseNonce?: number;
        /** Somebody wants to see the jar itself. */
        isAskedFor?: boolean;
      }
    | undefined;
  /** `source` is who sends the user there, for the reports. */
  ThanksComposer: { source?: 'entry_rule' | 'milestone' | 'invite' } | undefined;
  ThanksTuck: { note: ThanksNote };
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
