import type { SaveRequest, SaveResult } from './EditorSnapshot';

type Steps = {
  /** Lists show the entry anew once the next screen stands. */
  holdRefresh: () => void;
  navigate: () => void;
};

/** Goes on to another entry once this one is stored; words that can't be stored keep their screen. Tells whether it went. */
export async function saveBeforeNavigating(
  save: (request: SaveRequest) => Promise<SaveResult>,
  request: SaveRequest,
  { holdRefresh, navigate }: Steps,
): Promise<boolean> {
  holdRefresh();
  if ((await save(request)) === 'failed') return false;
  navigate();
  return true;
}
