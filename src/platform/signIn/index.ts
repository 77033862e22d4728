import type { SignIn } from './types';

export type { SignIn, SignInProvider, SignInResult, SignInUser } from './types';

/** No sign-in service is connected. */
export const signIn: SignIn = {
  isAvailable: async () => false,
  ask: async () => ({ status: 'unavailable' }),
  signOut: async () => undefined,
};
