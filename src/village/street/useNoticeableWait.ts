import { useState } from 'react';

/** A wait shorter than this isn't shown. */
const SHOW_AFTER_MS = 120;

/** Returns a function that runs a task, and whether that task is taking noticeably long. */
export function useNoticeableWait(): [isWaiting: boolean, during: (task: () => unknown) => Promise<void>] {
  const [isWaiting, setWaiting] = useState(false);
  const runTask = async (task: () => unknown) => {
    const timer = setTimeout(() => setWaiting(true), SHOW_AFTER_MS);
    await task();
    clearTimeout(timer);
    setWaiting(false);
  };
  return [isWaiting, runTask];
}
