import { createStore } from '@/app/runtime/store';

type Press = { x: number; y: number; at: number; screen: string | undefined };

/** An entry is stored before it closes, which may take a slow phone a while. */
const LEADS_ON_FOR_MS = 5000;

export const lastPress = createStore<Press | null>(null);
/** The press whose place is covered against a second one. */
export const coveredPress = createStore<Press | null>(null);

/** For a press after which something else stands in its button's place: a second one would fall on that. */
export function coverPressedPlace(): void {
  const press = lastPress.get();
  if (press && Date.now() - press.at < LEADS_ON_FOR_MS) coveredPress.set(press);
}
