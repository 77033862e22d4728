import { lazy, type ComponentType } from 'react';
import { withTexts } from '@/ui/locale/withTexts';

const page = (fetchPage: () => Promise<{ default: ComponentType }>) => lazy(() => withTexts(fetchPage));

export const pages: Record<string, ComponentType> = {
  '/with-cutouts': page(() => import('./AppWithCutouts')),
  '/bench': page(() => import('./Bench')),
  '/camera': page(() => import('./Camera')),
  '/cats': page(() => import('./Cats')),
  '/die-cut': page(() => import('./DieCutStickers')),
  '/empty': page(() => import('./EmptyScreen')),
  '/empty-sheet': page(() => import('./EmptySheet')),
  '/floating-bar': page(() => import('./FloatingTabs')),
  '/jars': page(() => import('./Jars')),
  '/kit': page(() => import('@/ui/kitPage/KitPage')),
  '/night-rooms': page(() => import('./NightRooms')),
  '/reveals': page(() => import('./Reveals')),
  '/roofs': page(() => import('./Roofs')),
  '/skies': page(() => import('./Skies')),
  '/sticker-grid': page(() => import('./StickerGrid')),
  '/widgets': page(() => import('./Widgets')),
  '/ten-years': page(() => import('./TenYears')),
  '/look': page(() => import('./lookedAt')),
};
