let isSpent = false;

/** The cat greets once for each start of the app. */
export const isLaunchGreetingSpent = (): boolean => isSpent;
export const spendLaunchGreeting = (): void => void (isSpent = true);
