import type { Navigation } from '@/app/navigation/routes';

/** The screens of the universe, and what they are given. */
export type UniverseRoutes = {
  /** Where the user came from, for the reports. */
  Universe: { source?: string } | undefined;
  UniverseExample: undefined;
  UniverseHow: undefined;
  UniverseScope: undefined;
  StarList: undefined;
  Star: { starId: string };
  StarLinks: { starId: string };
  StarHidden: undefined;
  NolloHill: undefined;
};

type Navigator = Pick<Navigation, 'navigate'>;

export const openUniverse = (navigation: Navigator, source: string) =>
  navigation.navigate('UniverseStack', { screen: 'Universe', params: { source } });

export const openUniverseExample = (navigation: Navigator) =>
  navigation.navigate('UniverseStack', { screen: 'UniverseExample' });

/** Back to what lay below. */
export const leaveUniverse = (navigation: Navigator) =>
  navigation.navigate('DrawerRoute', undefined, { pop: true });
