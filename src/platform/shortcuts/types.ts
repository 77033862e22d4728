/** A key pressed together with Alt, by its place on the keyboard: "KeyN", "Digit1". */
export type OnShortcut = (handler: (code: string) => boolean) => () => void;

/** Returns how to stop. */
export type OnHistoryKey = (handler: (action: 'undo' | 'redo') => void) => () => void;
