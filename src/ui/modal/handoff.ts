/** The pause between a window that closes and a question of the device, another screen, or what comes up by itself. */
export const MODAL_HANDOFF_MS = 350;

/** What a closing sheet is given before a toast shows. */
export const JOURNAL_SHEET_EXIT_MS = 200;

const LONGEST_TRANSITION_MS = 700;

type Navigation = { addListener: (event: 'transitionEnd', listener: () => void) => () => void };

/** Runs the task once the screen has arrived; a screen that never says so has after a while. Returns how to cancel. */
export function runOnceArrived(navigation: Navigation, task: () => void): () => void {
  const arrive = () => {
    cancel();
    task();
  };
  const stopListening = navigation.addListener('transitionEnd', arrive);
  const timer = setTimeout(arrive, LONGEST_TRANSITION_MS);
  const cancel = () => {
    stopListening();
    clearTimeout(timer);
  };
  return cancel;
}
