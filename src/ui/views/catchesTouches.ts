/** Nobody sees it, but phones let touches through a view without any colour. */
export const CATCHES_TOUCHES = { backgroundColor: '#00000001' };
