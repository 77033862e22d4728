import { useEffect, useEffectEvent } from 'react';
import type { OpenEntry } from './OpenEntry';

/** While `isOn` is true, runs the task when the user leaves the app. See `OpenEntry.beforeBackground`. */
export function useBeforeBackground(
  { beforeBackground }: Pick<OpenEntry, 'beforeBackground'>,
  isOn: boolean,
  task: () => void,
): void {
  const latest = useEffectEvent(task);
  useEffect(() => (isOn ? beforeBackground(() => latest()) : undefined), [beforeBackground, isOn]);
}
