import type { NewEntryParams } from '@/app/screen/entry/editorRoutes';
import { useHeldJson } from '@/data/store/useHeld';
import { useLocalDateString } from '@/ui/locale/days/useLocalDateString';
import { useSettings } from '@/ui/locale/SettingsContext';
import { answerTo } from './answer';
import { lookForwardAsked } from './asked';
import { useLookForward } from './useLookForward';

export type LookForwardQuestion = {
  day: string;
  question: string;
  /** The entry that answers it. */
  answer: NewEntryParams;
};

/** What the cat asks about today on the home screen; null while there is nothing to ask. */
export function useLookForwardAsk(): LookForwardQuestion | null {
  const { i18n } = useSettings();
  const today = useLocalDateString();
  const line = useLookForward().lines.get(today);
  const { loaded, value } = useHeldJson(lookForwardAsked);
  if (!loaded || !line || line.answeredNoteUniqueId || value.homeDismissedDay === today) return null;
  return {
    day: today,
    question: i18n.t('calendarPage.lookForward.askToday', { line: line.text }),
    answer: answerTo(line, today, i18n),
  };
}
