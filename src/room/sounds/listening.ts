import { capture } from '@/app/analytics/capture';
import { SOUND_CATALOG } from './soundCatalog';
import { isSoundOn, type SoundMix } from './soundMix';

const MIN_SESSION_MS = 1000;

type Heard = {
  audible: boolean;
  /** The user wants to hear something, whatever silences it for the moment. */
  wanted: boolean;
  background: boolean;
  /** How many at once. */
  sounds: number;
};

/** Counts the time of listening, across pauses for voice notes. */
export function createListening() {
  let session: { heardMs: number; since: number | null; peak: number } | null = null;

  return function observe({ audible, wanted, background, sounds }: Heard) {
    if (audible) {
      session ??= { heardMs: 0, since: null, peak: 0 };
      session.since ??= Date.now();
      session.peak = Math.max(session.peak, sounds);
      return;
    }
    if (!session) return;
    if (session.since !== null) session.heardMs += Date.now() - session.since;
    session.since = null;
    if (wanted && !background) return;
    const { heardMs, peak } = session;
    session = null;
    if (heardMs >= MIN_SESSION_MS)
      capture('sound_mixer_session', { time_spent_seconds: Math.round(heardMs / 1000), count: peak });
  };
}

export function trackSoundsTurnedOn(before: SoundMix, after: SoundMix) {
  for (const { id } of SOUND_CATALOG)
    if (!isSoundOn(before, id) && isSoundOn(after, id))
      capture(`sound_on_${id.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`)}`);
}
