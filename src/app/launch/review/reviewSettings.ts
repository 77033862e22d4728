import { keepTexts } from '@/data/store/keptTexts';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedNumber, storedText } from '@/data/store/storedValue';

const reviewRequestedAt = storedNumber(StorageKeys.REVIEW_PROMPT_LAST_REQUESTED_AT);
const reviewMilestone = storedNumber(StorageKeys.REVIEW_PROMPT_CONSUMED_MILESTONE);
const reviewJarMonth = storedText(StorageKeys.REVIEW_PROMPT_JAR_MONTH);

type ReviewRequest = { at: number; milestone: number | null; jarMonth: string | null };

export const reviewSettings = {
  getReviewPromptLastRequestedAtAsync: reviewRequestedAt.get,
  setReviewPromptLastRequestedAtAsync: reviewRequestedAt.set,
  getReviewPromptConsumedMilestoneAsync: async () => (await reviewMilestone.get()) ?? 0,
  setReviewPromptConsumedMilestoneAsync: reviewMilestone.set,
  getReviewPromptJarMonthAsync: reviewJarMonth.get,
  setReviewPromptJarMonthAsync: reviewJarMonth.set,
  storeRequest: ({ at, milestone, jarMonth }: ReviewRequest) =>
    keepTexts({
      ...reviewRequestedAt.texts(at),
      ...(milestone !== null && reviewMilestone.texts(milestone)),
      ...(jarMonth !== null && reviewJarMonth.texts(jarMonth)),
    }),
};
