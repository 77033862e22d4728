let isSpent = false;

/** Returns whether the cat has already greeted the user since the launch. It does so only once. */
export const isLaunchGreetingSpent = (): boolean => isSpent;
/** Marks the greeting of this launch as used. */
export const spendLaunchGreeting = (): void => void (isSpent = true);
