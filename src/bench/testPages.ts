import { lazy, type ComponentType } from 'react';

export const pages: Record<string, ComponentType> = {
  '/with-cutouts': lazy(() => import('./AppWithCutouts')),
  '/bench': lazy(() => import('./Bench')),
  '/empty': lazy(() => import('./EmptyScreen')),
  '/floating-bar': lazy(() => import('./FloatingTabs')),
  '/kit': lazy(() => import('@/ui/kitPage/KitPage')),
  '/sensors': lazy(() => import('./Sensors')),
  '/ten-years': lazy(() => import('./TenYears')),
  '/look': lazy(() => import('./lookedAt')),
};
