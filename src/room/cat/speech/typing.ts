import { isRTL } from '@/ui/locale/direction';

export const TYPING_MS_PER_CHARACTER = 55;
export const HAPTIC_TICK_MS = 90;

/** Right-to-left text isn't typed: its letters would change their shapes. */
export const typingDurationMs = (text: string, msPerCharacter = TYPING_MS_PER_CHARACTER): number =>
  isRTL() ? 0 : text.length * msPerCharacter;
