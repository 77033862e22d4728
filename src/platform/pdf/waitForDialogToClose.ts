import { appState } from '../appState';

const DIALOG_OPENING_TIMEOUT_MS = 3000;

/** Resolves when a dialog that hides the app has closed, or if none opens. */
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
