import type { ImageSourcePropType } from 'react-native';
import type { StartScreen } from '@/ui/locale/SettingsContext';
import { onboardingArt } from '@/ui/art/onboarding.generated';

// TODO: pictures of the room and the journals, taken from the running app.
export const startScreenPicture = (card: StartScreen, _locale: string): ImageSourcePropType =>
  onboardingArt[card === 'home' ? 'onboarding/nollo-priming' : 'onboarding/icon-remember-moments'].source;
