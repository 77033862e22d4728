import { useInHiddenScope } from './HiddenScope';
import { useScreenFocused } from './useScreenFocused';

/** Whether the user can see the screen that holds the caller. */
export function useScreenVisible(enabled = true): boolean {
  const focused = useScreenFocused();
  const hidden = useInHiddenScope();
  return enabled && focused && !hidden;
}
