/** Does nothing, since phones have no mouse wheel. */
export function scrollRowsByWheel(): void {}
