import { useEffect } from 'react';
import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';

/** Routes on which no moment may appear. */
export const QUIET_SCREENS = ['PasswordScreen', 'ThanksTuck', 'EditStickerScreen'];

/** How long the screen must have been quiet before a moment shows. */
export const SETTLE_MS = 800;

export type MilestoneMomentPhase = 'none' | 'queued' | 'ready' | 'shown';

const holds = createStore(0);
const openEditors = createStore(0);
const heldUntil = createStore(0);
const isPending = createStore(false);
const phase = createStore<MilestoneMomentPhase>('none');
let timer: ReturnType<typeof setTimeout> | undefined;

/** Holds all moments back for a while; a longer hold that is running stays. */
export function holdMomentsFor(ms: number): void {
  const until = Date.now() + ms;
  if (until <= heldUntil.get()) return;
  clearTimeout(timer);
  // The hold ends by its timer: a clock that was set back must not prolong it.
  timer = setTimeout(() => heldUntil.set(0), ms);
  heldUntil.set(until);
}

export function resetMomentHolds(): void {
  clearTimeout(timer);
  heldUntil.set(0);
  isPending.set(false);
  phase.set('none');
}

/** Holds all moments back while `active`. */
export const useMilestoneMomentHold = (active: boolean): void => useCounted(holds, active);

/** Counts the caller as an open entry editor. */
export const useMilestoneEditorHold = (): void => useCounted(openEditors, true);

export const useMilestoneEditorOpen = (): boolean => useStore(openEditors) > 0;

export function useMilestoneMomentsHeld(): boolean {
  const count = useStore(holds);
  const until = useStore(heldUntil);
  return count > 0 || until > 0;
}

export const momentIsQuiet = (check: {
  editorOpen: boolean;
  keyboardShown: boolean;
  held: boolean;
  firstRunInProgress: boolean;
  /** The route now shown; empty before the navigation has told. */
  screen: string;
}): boolean =>
  !check.editorOpen &&
  !check.keyboardShown &&
  !check.held &&
  !check.firstRunInProgress &&
  !QUIET_SCREENS.includes(check.screen);

/** Whether a milestone moment waits or shows. */
export const setMilestoneMomentPending = (pending: boolean): void => isPending.set(pending);
export const milestoneMomentPending = isPending.get;
export const useMilestoneMomentPending = (): boolean => useStore(isPending);

export const setMilestoneMomentPhase = (next: MilestoneMomentPhase): void => phase.set(next);
export const milestoneMomentPhase = phase.get;
export const useMilestoneMomentPhase = (): MilestoneMomentPhase => useStore(phase);

function useCounted(count: typeof holds, active: boolean) {
  useEffect(() => {
    if (!active) return undefined;
    count.set((now) => now + 1);
    return () => count.set((now) => now - 1);
  }, [count, active]);
}
