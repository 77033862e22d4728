import type { LinePool } from '@/moods/cat/linePools';
import type { NolloSpeech } from '@/room/cat/speech/useNolloSpeech';
import type { ScreenNavigation } from '@/room/cat/timing/screenNavigation';
import { useArrivalGreeting } from '@/room/cat/timing/useArrivalGreeting';
import type { RoomIdleCount } from '@/room/cat/timing/useIdleCount';
import { useIdleLines } from '@/room/cat/timing/useIdleLines';

type Options = {
  speech: NolloSpeech;
  navigation: ScreenNavigation;
  idleCount: Pick<RoomIdleCount, 'watchFree'>;
  /** The room can be seen. */
  ready: boolean;
  /** Something else is going on. */
  blocked: boolean;
  /** From which lines it greets, instead of those of the hour. */
  greeting?: LinePool;
};

/** The cat greets whoever comes in, and speaks into long silences. */
export function useCatTalk({ speech, navigation, idleCount, ready, blocked, greeting }: Options): void {
  useArrivalGreeting({ navigation, ready, blocked, greet: () => void speech.greet(greeting) });
  useIdleLines({
    enabled: ready,
    watchFree: idleCount.watchFree,
    blocked: blocked || speech.spokenLine !== null,
    navigation,
    speak: speech.speak,
  });
}
