import type { Navigation } from '@/app/navigation/routes';

type Navigator = Pick<Navigation, 'navigate'>;

export const openUniverse = (navigation: Navigator, source: string) =>
  navigation.navigate('UniverseStack', { screen: 'Universe', params: { source } });

export const openUniverseExample = (navigation: Navigator) =>
  navigation.navigate('UniverseStack', { screen: 'UniverseExample' });

/** Back to what lay below. */
export const leaveUniverse = (navigation: Navigator) =>
  navigation.navigate('DrawerRoute', undefined, { pop: true });
