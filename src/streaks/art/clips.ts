import { clipsArt } from '@/ui/art/clips.generated';
import type { Clip } from '@/ui/views/pictures/PlayedClip';
import type { StreakAnimation } from '@/streaks/popup/rules/animations';

const clip = (name: PopupClip): Clip => ({
  moving: clipsArt[`streak-popup/${name}`],
  still: clipsArt[`streak-popup/${name}-still`],
});

type PopupClip =
  | 'hop'
  | 'heart-balloon'
  | 'hug-rududi'
  | 'waving-together'
  | 'belly-pat'
  | 'writing-diary'
  | 'holding-heart'
  | 'dance'
  | 'diary-hold'
  | 'lying-writing'
  | 'hanging-cool'
  | 'welcome-back-angel';

export const STREAK_POPUP_ART: Readonly<Record<StreakAnimation, Clip>> = {
  hop: clip('hop'),
  heartBalloon: clip('heart-balloon'),
  hugRududi: clip('hug-rududi'),
  wavingTogether: clip('waving-together'),
  bellyPat: clip('belly-pat'),
  writingDiary: clip('writing-diary'),
  holdingHeart: clip('holding-heart'),
  dance: clip('dance'),
  diaryHold: clip('diary-hold'),
  lyingWriting: clip('lying-writing'),
  hangingCool: clip('hanging-cool'),
  milestone: clip('dance'),
  welcomeBack: clip('welcome-back-angel'),
};

export const HELLO_CLIP: Clip = {
  moving: clipsArt['streak/streak-save-hello-wave'],
  still: clipsArt['streak/streak-save-hello-wave-still'],
};
