/** An animation that never rests holds nothing back for longer. */
const LONGEST_WAIT_MS = 1000;

/** Runs the task once touches and animations leave the script thread free. */
export function runAfterInteractions(task: () => void): { cancel: () => void } {
  if (typeof requestIdleCallback === 'function') {
    const handle = requestIdleCallback(task, { timeout: LONGEST_WAIT_MS });
    return { cancel: () => cancelIdleCallback(handle) };
  }
  const timer = setTimeout(task, 0);
  return { cancel: () => clearTimeout(timer) };
}
