import type { SaveRequest, SaveResult } from './EditorSnapshot';

type Steps = {
  /** Lists show the entry anew once the next screen stands. */
  holdRefresh: () => void;
  navigate: () => void;
};

/** Goes on to another entry once this one is stored; words that can't be stored keep their screen. */
export async function saveBeforeNavigating(
  save: (request: SaveRequest) => Promise<SaveResult>,
  request: SaveRequest,
  { holdRefresh, navigate }: Steps,
): Promise<void> {
  holdRefresh();
  if ((await save(request)) !== 'failed') navigate();
}
