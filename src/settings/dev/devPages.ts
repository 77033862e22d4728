import { lazy, type ComponentType } from 'react';

/** What builds for testers show under Settings: one line a page, with its title. Each has a default component. */
export const DEV_PAGES: Readonly<Record<string, ComponentType>> = {
  'Features on and off': lazy(() => import('./OverridesPage')),
};
