import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { AppModal } from '@/ui/modal/AppModal';
import { UiProviders } from '@/ui/UiProviders';
import { AccountPickerHost } from './AccountPickerHost';

vi.mock('@/platform/signIn', () => {
  const accounts = [{ id: 'mia', name: 'Mia Winter', email: null }];
  return { signIn: { picker: { current: () => accounts, subscribe: () => () => undefined } } };
});

it('opens in front of a dialog that asks for the account, such as the one that deletes it', async () => {
  render(
    <UiProviders locale="en">
      <AppModal visible />
      <AccountPickerHost />
    </UiProviders>,
  );
  expect(await screen.findByText('Mia Winter')).toBeTruthy();
});
