import { aiAge } from './aiAge';
import { consents } from './consents';

/** For when the diary goes to another account: nobody has agreed for its owner. */
export async function forgetConsents(): Promise<void> {
  await Promise.all([
    aiAge.update(() => null),
    ...Object.values(consents).map((consent) => consent.update(() => 'unanswered')),
  ]);
}
