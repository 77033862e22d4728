import type { ScreenProps } from '@/app/navigation/routes';
import { StickerReveal } from './StickerReveal';

/** Draws one sticker, and shows it. */
export const StickerResult = ({ navigation, route }: ScreenProps<'StickerResult'>) => (
  // A second press finds the screen gone.
  <StickerReveal {...route.params} onClose={() => navigation.isFocused() && navigation.goBack()} />
);
