import { DAY_MS } from '@/app/runtime/days/daysBetween';
import {
  type ClockTime,
  DEFAULT_DAILY_REMINDER_TIME,
  parseDailyReminderTime,
  serializeDailyReminderTime,
} from '@/notify/reminders/clockTime';
import { isRecord, isText } from '../json';
import { forgetTexts } from '../keptTexts';
import { type ColorTheme, StorageKeys } from '../StorageKeys';
import { storedFlag, storedJson, storedNumber, storedText } from '../storedValue';

const theme = storedText(StorageKeys.COLOR_THEME);
const language = storedText(StorageKeys.LANGUAGE);
const firstOpen = storedText(StorageKeys.FIRST_TIME_APP_OPEN);
const firstOpenTracked = storedFlag(StorageKeys.FIRST_APP_OPEN_TRACKED);
const installDate = storedNumber(StorageKeys.INSTALL_DATE);
const reviewRequestedAt = storedNumber(StorageKeys.REVIEW_PROMPT_LAST_REQUESTED_AT);
const reviewMilestone = storedNumber(StorageKeys.REVIEW_PROMPT_CONSUMED_MILESTONE);
const reviewJarMonth = storedText(StorageKeys.REVIEW_PROMPT_JAR_MONTH);
const flowVersion = storedText(StorageKeys.ONBOARDING_FLOW_VERSION);
const skipAccount = storedJson(StorageKeys.ONBOARDING_SKIP_ACCOUNT_CONNECT, booleanOrNull);
const stickerShopIntro = storedJson(StorageKeys.STICKER_SHOP_ONBOARDING_STATE, booleanOrNull);
const answers = storedJson(StorageKeys.ONBOARDING_V3_ANSWERS, toAnswerLists);
const streakGiftShown = storedFlag(StorageKeys.STREAK_GIFT_AUTO_SHOWN);
const lastEntryDay = storedText(StorageKeys.LAST_ENTRY_DAY);
const reminderOn = storedText(StorageKeys.DAILY_REMINDER_ENABLED);
const reminderAsked = storedFlag(StorageKeys.DAILY_REMINDER_ASKED);
const reminderTime = storedText(StorageKeys.DAILY_REMINDER_TIME);

/** Moments of the first run that happen only once. */
const FIRST_RUN_MARKS = [
  StorageKeys.STREAK_GIFT_AUTO_SHOWN,
  StorageKeys.DAILY_REMINDER_ASKED,
  StorageKeys.STICKER_SHOP_ONBOARDING_STATE,
  StorageKeys.STREAK_INTRO_SEEN,
];

export const appSettings = {
  getColorTheme: async (): Promise<ColorTheme | null> => {
    const stored = await theme.get();
    return stored === StorageKeys.LIGHT_MODE || stored === StorageKeys.DARK_MODE ? stored : null;
  },
  setColorTheme: (value: ColorTheme) => theme.set(value),
  /** Null follows the phone. */
  getSelectedLanguage: language.get,
  setSelectedLanguage: language.set,

  /** True until onboarding is done, so also when nothing is stored; false when the storage can't be read. */
  getIsFirstTimeAppOpenAsync: (): Promise<boolean> =>
    firstOpen.read().then(
      // A damaged answer was an answer once.
      (stored) => stored === null || stored === 'true',
      () => false,
    ),
  setIsFirstTimeAppOpenAsync: (isFirstTime: boolean) => firstOpen.set(String(isFirstTime)),
  /** Also true when it can't be read: an old install must not become a new one. */
  getFirstAppOpenTrackedAsync: (): Promise<boolean> => firstOpenTracked.read().catch(() => true),
  setFirstAppOpenTrackedAsync: firstOpenTracked.set,

  getInstallDateAsync: installDate.get,
  setInstallDateAsync: installDate.set,
  /** Whole days; null before the install date is known. */
  getDaysSinceInstall: async (): Promise<number | null> => {
    const installed = await installDate.get();
    return installed === null ? null : Math.floor((Date.now() - installed) / DAY_MS);
  },

  getReviewPromptLastRequestedAtAsync: reviewRequestedAt.get,
  setReviewPromptLastRequestedAtAsync: reviewRequestedAt.set,
  getReviewPromptConsumedMilestoneAsync: async () => (await reviewMilestone.get()) ?? 0,
  setReviewPromptConsumedMilestoneAsync: reviewMilestone.set,
  getReviewPromptJarMonthAsync: reviewJarMonth.get,
  setReviewPromptJarMonthAsync: reviewJarMonth.set,

  getOnboardingFlowVersionAsync: flowVersion.get,
  setOnboardingFlowVersionAsync: flowVersion.set,
  getOnboardingSkipAccountConnectAsync: skipAccount.get,
  setOnboardingSkipAccountConnectAsync: skipAccount.set,
  getStickerShopOnboardingStateAsync: stickerShopIntro.get,
  setStickerShopOnboardingStateAsync: stickerShopIntro.set,
  getOnboardingV3AnswersAsync: answers.get,
  setOnboardingV3AnswersAsync: answers.set,
  getStreakGiftAutoShownAsync: streakGiftShown.get,
  setStreakGiftAutoShownAsync: () => streakGiftShown.set(true),
  devClearFirstRunOneShotFlagsAsync: () => forgetTexts(FIRST_RUN_MARKS),

  /** On until the user switches it off. */
  getDailyReminderEnabledAsync: async () => (await reminderOn.get()) !== 'false',
  setDailyReminderEnabledAsync: (isOn: boolean) => reminderOn.set(String(isOn)),
  getDailyReminderTimeAsync: async (): Promise<ClockTime> =>
    parseDailyReminderTime(await reminderTime.get()) ?? DEFAULT_DAILY_REMINDER_TIME,
  setDailyReminderTimeAsync: (time: ClockTime) => reminderTime.set(serializeDailyReminderTime(time)),
  /** Also true when it can't be read: better not to ask than to ask twice. */
  getDailyReminderAskedAsync: (): Promise<boolean> => reminderAsked.read().catch(() => true),
  setDailyReminderAskedAsync: () => reminderAsked.set(true),
  getLastEntryDayAsync: lastEntryDay.get,
  setLastEntryDayAsync: lastEntryDay.set,
};

function booleanOrNull(stored: unknown): boolean | null {
  return typeof stored === 'boolean' ? stored : null;
}

/** Older versions stored a single answer as plain text. */
function toAnswerLists(stored: unknown): Record<string, string[]> {
  if (!isRecord(stored)) return {};
  return Object.fromEntries(
    Object.entries(stored).map(([question, answer]) => [question, isText(answer) ? [answer] : answer]),
  ) as Record<string, string[]>;
}
