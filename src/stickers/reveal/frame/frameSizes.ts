import { revealsArt } from '@/ui/art/reveals.generated';

export const REVEAL_CAULDRON = revealsArt['onboarding/first-run/draw-result-cauldron'];
export const REVEAL_CAULDRON_BOX = { width: 219.67, height: 181.168 };
export const REVEAL_CARD_SIZE = 185.456;
export const REVEAL_ART_SIZE = 132.575312;
