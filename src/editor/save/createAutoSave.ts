import type { SaveResult } from './EditorSnapshot';

/** After the last key. */
const AUTO_SAVE_PAUSE_MS = 800;
/** After the first key that isn't saved yet. */
const AUTO_SAVE_LIMIT_MS = 1500;
const RETRY_MS = 3000;

/** Saves while the user writes, so that even a killed app has lost no more than a moment. */
export function createAutoSave(save: () => Promise<SaveResult>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let firstUnsaved: number | null = null;

  async function saveNow(): Promise<SaveResult> {
    clearTimeout(timer);
    firstUnsaved = null;
    const result = await save();
    if (result === 'failed' && firstUnsaved === null) timer = setTimeout(saveNow, RETRY_MS);
    return result;
  }

  return {
    changed: () => {
      const now = Date.now();
      firstUnsaved ??= now;
      clearTimeout(timer);
      timer = setTimeout(saveNow, Math.min(AUTO_SAVE_PAUSE_MS, firstUnsaved + AUTO_SAVE_LIMIT_MS - now));
    },
    saveNow,
    stop() {
      clearTimeout(timer);
      firstUnsaved = null;
    },
  };
}
