/** Reveals come up in place: their ground covers the screen before anything moves. */
export const REVEAL_TRANSITION = { animation: 'fade', animationDuration: 200 } as const;
