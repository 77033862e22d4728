import type { NotificationPermission } from '@/platform/notifications';

const EDITOR_SCREENS = ['EditNote', 'CreateNote'];
export const LANDING_SCREENS = ['NolloRoom', 'NotesList'];

export const isReturnFromEditor = (previous: string, current: string): boolean =>
  EDITOR_SCREENS.includes(previous) && LANDING_SCREENS.includes(current);

type AskFacts = {
  /** The remote switch. */
  flagEnabled: boolean;
  /** The user's own. */
  wantsReminder: boolean;
  permission: NotificationPermission;
  alreadyAsked: boolean;
};

export const dailyReminderAskDue = (facts: AskFacts): boolean =>
  facts.flagEnabled && facts.wantsReminder && facts.permission === 'askable' && !facts.alreadyAsked;

/** Asks only after the first entry, and not in the run that began with the introduction. */
export const shouldAskForDailyReminder = (
  facts: AskFacts & { hasWritten: boolean; justOnboarded: boolean; firstRunInProgress: boolean },
): boolean =>
  dailyReminderAskDue(facts) && facts.hasWritten && !facts.justOnboarded && !facts.firstRunInProgress;
