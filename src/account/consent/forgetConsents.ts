import { aiAge } from './aiAge';
import { consents } from './consents';

/**
 * Deletes all answers. Called when the diary is handed over to another account, whose user hasn't agreed to anything.
 */
export async function forgetConsents(): Promise<void> {
  await Promise.all([
    aiAge.update(() => null),
    ...Object.values(consents).map((consent) => consent.update(() => 'unanswered')),
  ]);
}
