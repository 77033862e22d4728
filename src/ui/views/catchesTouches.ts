/** An invisible colour: phones let touches through a view without any. */
export const CATCHES_TOUCHES = { backgroundColor: '#00000001' };
