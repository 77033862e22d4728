/** What the cat does on an ordinary day. Their order is stored: new ones come last. */
export const DAILY_ANIMATIONS = [
  'hop',
  'heartBalloon',
  'hugRududi',
  'wavingTogether',
  'bellyPat',
  'writingDiary',
  'holdingHeart',
  'dance',
  'diaryHold',
  'lyingWriting',
  'hangingCool',
] as const;

export type StreakAnimation = (typeof DAILY_ANIMATIONS)[number] | 'milestone' | 'welcomeBack';
