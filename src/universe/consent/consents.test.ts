import { expect, it, vi } from 'vitest';
import { keyValue } from '@/platform/keyValue';
import { answerConsent, consents, isGranted, storeAnswersAgain } from './consents';

it('stores a no at the next chance when the device has refused it', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  await answerConsent('stars', true);
  vi.spyOn(keyValue, 'set').mockRejectedValueOnce(new Error('full'));
  await answerConsent('stars', false);
  await storeAnswersAgain();
  // The app starts anew.
  consents.stars.reset();
  expect(await isGranted('stars')).toBe(false);
});
