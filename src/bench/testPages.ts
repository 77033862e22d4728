import { lazy, type ComponentType } from 'react';

export const pages: Record<string, ComponentType> = {
  '/bench': lazy(() => import('./Bench')),
  '/look': lazy(() => import('./lookedAt')),
};
