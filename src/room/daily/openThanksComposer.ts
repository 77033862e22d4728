import type { Navigation } from '@/app/navigation/routes';

/** From another tab; the jar stands below it. */
export const openThanksComposer = (navigation: Pick<Navigation, 'navigate'>) =>
  navigation.navigate('Thanks', {
    screen: 'ThanksComposer',
    params: { source: 'milestone' },
    initial: false,
  });
