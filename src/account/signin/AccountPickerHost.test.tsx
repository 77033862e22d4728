import { act, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { lockJournalAgain, unlockJournal } from '@/ui/lock/journalLocked';
import { AppModal } from '@/ui/modal/AppModal';
import { UiProviders } from '@/ui/UiProviders';
import { AccountPickerHost } from './AccountPickerHost';

vi.mock('@/platform/signIn', () => {
  const accounts = [{ id: 'mia', name: 'Mia Winter', email: null }];
  return { signIn: { picker: { current: () => accounts, subscribe: () => () => undefined } } };
});

it('opens in front of a dialog that asks for the account, but not in front of the lock', async () => {
  unlockJournal();
  render(
    <UiProviders locale="en">
      <AppModal visible />
      <AccountPickerHost />
    </UiProviders>,
  );
  expect(await screen.findByText('Mia Winter')).toBeTruthy();
  act(lockJournalAgain);
  await waitFor(() => expect(screen.queryByText('Mia Winter')).toBeNull());
});
