import { useEffect, useState, useSyncExternalStore } from 'react';
import {
  createHideWhileScrolling,
  SHOW_AFTER_SCROLL_MS,
  type HideWhileScrolling,
} from './createHideWhileScrolling';

export function useHideWhileScrolling(delayMs = SHOW_AFTER_SCROLL_MS): HideWhileScrolling {
  const [last, setLast] = useState(() => ({ delayMs, controller: createHideWhileScrolling(delayMs) }));
  const current =
    last.delayMs === delayMs ? last : { delayMs, controller: createHideWhileScrolling(delayMs) };
  if (current !== last) setLast(current);
  const { controller } = current;
  useEffect(() => () => controller.dispose(), [controller]);
  return controller;
}

export function useScrollVisibility(controller: HideWhileScrolling | undefined): boolean {
  const isVisible = () => controller?.isVisible() ?? true;
  const subscribe = (listener: () => void) => controller?.subscribe(listener) ?? (() => undefined);
  return useSyncExternalStore(subscribe, isVisible, isVisible);
}
