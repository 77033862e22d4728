/** Phones do it by themselves. */
export function returnFocus(): void {}
