import { picture, type Picture } from '@/ui/art/picture';
import type { StartScreen } from '@/ui/locale/SettingsContext';

// Taken from the app by scripts/startScreens.ts.
const ROOM = picture(141, 214, () => require('../../../assets/onboarding/start-screen-room.webp'));
const JOURNAL = picture(141, 214, () => require('../../../assets/onboarding/start-screen-journal-en.webp'));
const JOURNAL_KO = picture(141, 214, () =>
  require('../../../assets/onboarding/start-screen-journal-ko.webp'),
);

export function startScreenPicture(card: StartScreen, locale: string): Picture {
  if (card === 'home') return ROOM;
  return locale === 'ko' ? JOURNAL_KO : JOURNAL;
}
