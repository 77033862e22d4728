import type { SpeechLines } from '@/room/cat/speech/speechSlots';
import { useSpokenLine, type NolloSpeech } from '@/room/cat/speech/useNolloSpeech';

/** Who has something to say above the cat: one line each. TODO: guests, gifts and recaps. */
export const useSpeechLines = (speech: NolloSpeech): SpeechLines => ({
  nolloLine: useSpokenLine(speech),
});
