import { signIn } from '@/platform/signIn';
import type { SignedInAccount } from './signedInAccount';

/** A phone may have signed in a browser, where nobody can prove an account at Apple. */
export const canProveAccount = (account: SignedInAccount | null | undefined): boolean =>
  account?.provider !== 'apple' || signIn.apple.isAvailable();
