import type { Navigation } from '@/app/navigation/routes';

/** What `showInEditor` needs to open an entry: the navigation object of any screen. */
export type EditorNavigation = Pick<Navigation, 'navigate'>;
