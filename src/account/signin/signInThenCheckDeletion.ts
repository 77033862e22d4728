import { checkAccountDeletionAfterSignIn } from '../deletion/accountDeletion';
import type { Provider } from '../identity/storedAccount';
import { type SignInResult, signInWith } from './accountSignIn';
import { refreshSignedInAccount } from './signedInAccount';

/** An account that is set to be deleted may end a sign-in: its user chooses. */
export async function signInThenCheckDeletion(
  provider: Provider,
): Promise<SignInResult | { status: 'signedOut' }> {
  const result = await signInWith(provider);
  if (result.status !== 'success') return result;
  const answer = await checkAccountDeletionAfterSignIn(result.proof);
  if (answer === 'signedOut') return { status: 'signedOut' };
  await refreshSignedInAccount();
  return result;
}
