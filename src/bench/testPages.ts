import { lazy, type ComponentType } from 'react';
import { hideSplash } from '@/app/screen/loading/splash';
import { withTexts } from '@/ui/locale/withTexts';

const page = (fetchPage: () => Promise<{ default: ComponentType }>) =>
  lazy(() => withTexts(fetchPage).finally(hideSplash));

export const pages: Record<string, ComponentType> = {
  '/with-diary': page(() => import('./screens/AppWithDiary')),
  '/bench': page(() => import('./screens/Bench')),
  '/camera': page(() => import('./screens/Camera')),
  '/cats': page(() => import('./screens/Cats')),
  '/die-cut': page(() => import('./screens/DieCutStickers')),
  '/empty': page(() => import('./screens/EmptyScreen')),
  '/empty-sheet': page(() => import('./screens/EmptySheet')),
  '/floating-bar': page(() => import('./screens/FloatingTabs')),
  '/jars': page(() => import('./screens/Jars')),
  '/kit': page(() => import('@/ui/kitPage/KitPage')),
  '/night-rooms': page(() => import('./screens/NightRooms')),
  '/reveals': page(() => import('./screens/Reveals')),
  '/roofs': page(() => import('./screens/Roofs')),
  '/skies': page(() => import('./screens/Skies')),
  '/sky-card': page(() => import('./screens/SkyCard')),
  '/sticker-grid': page(() => import('./screens/StickerGrid')),
  '/widgets': page(() => import('./screens/Widgets')),
  '/ten-years': page(() => import('./screens/TenYears')),
  '/look': page(() => import('./lookedAt')),
};
