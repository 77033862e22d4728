import { lazy, type ComponentType } from 'react';

export const pages: Record<string, ComponentType> = {
  '/bench': lazy(() => import('./Bench')),
  '/sensors': lazy(() => import('./Sensors')),
  '/look': lazy(() => import('./lookedAt')),
};
