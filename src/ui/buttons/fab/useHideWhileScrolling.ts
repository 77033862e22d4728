import { useEffect, useState, useSyncExternalStore } from 'react';
import {
  createHideWhileScrolling,
  SHOW_AFTER_SCROLL_MS,
  type HideWhileScrolling,
} from './createHideWhileScrolling';

export function useHideWhileScrolling(delayMs = SHOW_AFTER_SCROLL_MS): HideWhileScrolling {
  const [made, setMade] = useState(() => ({ delayMs, controller: createHideWhileScrolling(delayMs) }));
  const current =
    made.delayMs === delayMs ? made : { delayMs, controller: createHideWhileScrolling(delayMs) };
  if (current !== made) setMade(current);
  const { controller } = current;
  useEffect(() => () => controller.dispose(), [controller]);
  return controller;
}

export function useScrollVisibility(controller: HideWhileScrolling | undefined): boolean {
  const isVisible = () => controller?.isVisible() ?? true;
  const subscribe = (listener: () => void) => controller?.subscribe(listener) ?? (() => undefined);
  return useSyncExternalStore(subscribe, isVisible, isVisible);
}
