import type { Navigation } from '@/app/navigation/routes';

/** `entryPoint` tells the reports who sends the user there. */
export const openInviteFriends = (navigation: Pick<Navigation, 'navigate'>, entryPoint?: string): void =>
  navigation.navigate('InviteFriends', entryPoint ? { entryPoint } : undefined);
