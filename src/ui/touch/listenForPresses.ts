/** Does nothing, since phones report presses by themselves. */
export function listenForPresses(): void {}
