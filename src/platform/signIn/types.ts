export type SignInProvider = 'apple' | 'google';

export type SignInUser = {
  id: string;
  email: string | null;
  name: string | null;
  idToken: string | null;
};

export type SignInResult =
  | { status: 'signedIn'; user: SignInUser }
  | { status: 'cancelled' }
  | { status: 'unavailable' };

export type SignIn = {
  isAvailable: (provider: SignInProvider) => Promise<boolean>;
  /** Lets the user choose an account. */
  ask: (provider: SignInProvider) => Promise<SignInResult>;
  signOut: (provider: SignInProvider) => Promise<void>;
};
