import { type MailPack, parseMailPack } from '@/moods/mail/mailPack';
import {
  isPromptsCohort,
  parsePromptPack,
  parseRecentPromptIds,
  type PromptPack,
  type PromptsCohort,
} from '@/moods/prompts/promptPack';
import { isFiniteNumber, isRecord } from '../json';
import { StorageKeys } from '../StorageKeys';
import { storedFlag, storedJson, storedNumber, storedText } from '../storedValue';

const recentPrompts = storedJson(StorageKeys.RECENT_WRITING_PROMPTS, parseRecentPromptIds);
const cohort = storedText(StorageKeys.PROMPTS_COHORT);
const promptPack = storedJson(StorageKeys.WRITING_PROMPT_PACK, (stored) => stored);
const mailPack = storedJson(StorageKeys.NOLLO_MAIL_PACK, (stored) => stored);
const noteCount = storedNumber(StorageKeys.LAST_NOTE_COUNT_MILESTONE);
const thanksStyle = storedText(StorageKeys.THANKS_JAR_STYLE, { synced: true });
const thanksDay = storedText(StorageKeys.THANKS_COMPOSER_AUTO_OPENED_DAY);

const recoveryDismissed = (entryKey: string) =>
  storedFlag(`${StorageKeys.NOTE_RECOVERY_DISMISSED_PREFIX}${entryKey}`);

export const writingSettings = {
  getPromptsCohortAsync: async (): Promise<PromptsCohort | null> => {
    const stored = await cohort.get();
    return isPromptsCohort(stored) ? stored : null;
  },
  setPromptsCohortAsync: (value: PromptsCohort) => cohort.set(value),
  getRecentWritingPromptsAsync: recentPrompts.get,
  setRecentWritingPromptsAsync: (ids: string[]) => recentPrompts.set(ids),
  getWritingPromptPackAsync: async (locale: string) =>
    packFor(locale, await promptPack.get(), parsePromptPack),
  setWritingPromptPackAsync: (pack: PromptPack) => promptPack.set(pack),

  getNolloMailPackAsync: async (locale: string) => packFor(locale, await mailPack.get(), parseMailPack),
  setNolloMailPackAsync: (pack: MailPack) => mailPack.set(pack),

  getLastNoteCountMilestoneAsync: async () => (await noteCount.get()) ?? 0,
  setLastNoteCountMilestoneAsync: noteCount.set,
  getNoteRecoveryDismissedAsync: (entryKey: string) => recoveryDismissed(entryKey).get(),
  setNoteRecoveryDismissedAsync: (entryKey: string) => recoveryDismissed(entryKey).set(true),

  getThanksJarStyleAsync: thanksStyle.get,
  setThanksJarStyleAsync: thanksStyle.set,
  getThanksComposerAutoOpenedDayAsync: thanksDay.get,
  setThanksComposerAutoOpenedDayAsync: thanksDay.set,
};

/** A pack of another language counts as none. */
function packFor<T>(
  locale: string,
  stored: unknown,
  parse: (raw: unknown, locale: string, fetchedAt: number) => T | null,
): T | null {
  if (!isRecord(stored) || stored.locale !== locale || !isFiniteNumber(stored.fetchedAt)) return null;
  return parse(stored, locale, stored.fetchedAt);
}
