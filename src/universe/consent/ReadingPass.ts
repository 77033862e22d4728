import { DiaryPass } from '@/account/diary/DiaryPass';
import { isAgeVerifiedAdult } from './aiAge';
import { isGranted, type Reading } from './consents';

/** The server's paths that read the diary, each with all that the user must have agreed to. */
const READINGS = {
  '/comment': ['comments'],
  '/extract': ['stars'],
  '/extract/batch': ['stars'],
  '/extract/batch/collect': ['stars'],
  '/extract/batch/ack': ['stars'],
  '/merge-sweep': ['stars'],
  '/ask': ['stars', 'questions'],
} satisfies Record<string, readonly Reading[]>;

export type ReadingPath = keyof typeof READINGS;

/** Lets one request be read by an AI service. Nobody makes one without the user's yes. */
export class ReadingPass {
  private readonly diary: DiaryPass;
  private constructor(diary: DiaryPass) {
    this.diary = diary;
  }

  /** Null without a yes of an adult's, or when the words stay off this account. */
  static async for(path: ReadingPath, token: string): Promise<ReadingPass | null> {
    // First, since another account's answers are forgotten then.
    const diary = await DiaryPass.for(token);
    const answers = await Promise.all([isAgeVerifiedAdult(), ...READINGS[path].map(isGranted)]);
    return diary && answers.every(Boolean) ? new ReadingPass(diary) : null;
  }

  get authorization(): string {
    return this.diary.authorization;
  }
}
