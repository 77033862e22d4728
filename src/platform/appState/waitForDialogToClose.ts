import { appState } from '.';

const DIALOG_OPENING_TIMEOUT_MS = 3000;

/** Resolves once the system dialog that covers the app has closed, or after a timeout if none has opened. */
export const waitForDialogToClose = (): Promise<void> =>
  new Promise((resolve) => {
    let isHidden = appState.current() !== 'active';
    const finish = () => {
      clearTimeout(timer);
      stop();
      resolve();
    };
    const stop = appState.subscribe(() => {
      const wasHidden = isHidden;
      isHidden = appState.current() !== 'active';
      if (wasHidden && !isHidden) finish();
    });
    const timer = setTimeout(() => {
      if (!isHidden) finish();
    }, DIALOG_OPENING_TIMEOUT_MS);
  });
