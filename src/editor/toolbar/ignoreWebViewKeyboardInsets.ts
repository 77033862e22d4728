/** Asks the device not to shrink the page for the keyboard; resolves to whether it does. */
// TODO: a native module that can; until then the editor screen lays out around the keyboard alone
export const ignoreWebViewKeyboardInsets = async (_target: unknown): Promise<boolean> => false;
