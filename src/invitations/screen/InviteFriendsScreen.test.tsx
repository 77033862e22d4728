import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { device } from '@/platform/device';
import { UiProviders } from '@/ui/UiProviders';
import { InviteFriendsScreen } from './InviteFriendsScreen';

vi.mock('@/platform/files', () => import('@/platform/files/index.node'));

const Screen = () => (
  <InviteFriendsScreen
    navigation={useNavigation()}
    route={{ key: '', name: 'InviteFriends', params: undefined }}
  />
);

it('doesn’t promise a code where the server can’t identify the device', async () => {
  vi.spyOn(device, 'id').mockResolvedValue(null);
  render(
    <UiProviders>
      <NavigationContainer>
        <Screen />
      </NavigationContainer>
    </UiProviders>,
  );
  await vi.waitFor(() => expect(screen.queryByText(/your code/i)).toBeNull());
  expect(screen.getByTestId('invite-share')).toBeTruthy();
});
