import type { Navigation } from '@/app/navigation/routes';
import type { ThanksRoutes } from './thanksRoutes';

/** An edit that waits between the screen in front and the jar comes first: it may hold words that nobody has stored. */
export function backToJar(navigation: Navigation, params?: ThanksRoutes['ThanksJar']): void {
  const isEditing = navigation.getState().routes.some(({ name }) => name === 'ThanksEdit');
  if (isEditing) navigation.goBack();
  else navigation.popTo('ThanksJar', params);
}
