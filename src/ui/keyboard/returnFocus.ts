/** Phones do both by themselves. */
export function returnFocus(): void {}
export function tellPage(): void {}
