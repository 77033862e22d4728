/** Makes an invisible view catch touches: phones let them pass through a view without a background color. */
export const CATCHES_TOUCHES = { backgroundColor: '#00000001' };
