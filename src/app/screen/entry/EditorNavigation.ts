import type { Navigation } from '@/app/navigation/routes';

/** Any screen's navigation object. */
export type EditorNavigation = Pick<Navigation, 'navigate'>;
