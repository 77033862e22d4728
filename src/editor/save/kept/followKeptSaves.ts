import { appState } from '@/platform/appState';
import { keptSaves, writeKeptSaves } from './keptSaves';

const FIRST_RETRY_MS = 2000;
const LONGEST_RETRY_MS = 60_000;

type Told = {
  onWritten: () => void;
  /** Words from before this start still find no room: no list shows them. */
  onStillWaiting: () => void;
};

/** Writes kept entries again until they land: sooner at first, and whenever the user comes back. */
export function followKeptSaves(
  notes: Parameters<typeof writeKeptSaves>[0],
  { onWritten, onStillWaiting }: Told,
): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wait = FIRST_RETRY_MS;
  let isWriting = false;

  async function write() {
    clearTimeout(timer);
    if (isWriting) return;
    isWriting = true;
    const written = await writeKeptSaves(notes);
    isWriting = false;
    if (written > 0) onWritten();
    wait = Math.min(wait * 2, LONGEST_RETRY_MS);
    plan();
  }

  function plan() {
    clearTimeout(timer);
    if (Object.keys(keptSaves.all()).length === 0) wait = FIRST_RETRY_MS;
    else timer = setTimeout(write, wait);
  }

  const stops = [
    keptSaves.subscribe(plan),
    appState.subscribe(() => {
      if (appState.current() === 'active') void write();
    }),
  ];
  async function writeEarlierWords() {
    await write();
    if (Object.keys(keptSaves.all()).length > 0) onStillWaiting();
  }
  void writeEarlierWords();
  return () => {
    clearTimeout(timer);
    stops.forEach((stop) => stop());
  };
}
