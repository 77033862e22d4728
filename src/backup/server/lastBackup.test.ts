import { expect, it, vi } from 'vitest';
import { signOutOfFirebase } from '@/account/identity/authSession';
import { checkLastBackup, lastBackup } from './lastBackup';

const answers = vi.hoisted((): ((time: number | null) => void)[] => []);
vi.mock('@/account/server/askServer', () => ({
  askServer: () =>
    new Promise((resolve) => {
      answers.push((time) => resolve({ status: 'ok', value: { time } }));
    }),
}));

it('doesn’t show the last backup of an account after signing out of it', async () => {
  const before = checkLastBackup();
  await signOutOfFirebase();
  const now = checkLastBackup();
  answers[0]?.(Date.now());
  await before;
  answers[1]?.(null);
  await now;
  expect(lastBackup.get()).toEqual({ status: 'known', time: null });
});
