/** Does nothing, since phones report no press after a drag. */
export function ignoreClickAfterDrag(): void {}
