import type { Navigation } from '@/ui/screen/navigation';

/** Opens the screen for inviting friends. `entryPoint` tells analytics where the user came from. */
export const openInviteFriends = (navigation: Pick<Navigation, 'navigate'>, entryPoint?: string): void =>
  navigation.navigate('InviteFriends', entryPoint ? { entryPoint } : undefined);
