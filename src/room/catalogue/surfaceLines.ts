import { defineHouseLine, defineSurfaceLine, pricesByRung } from './houseLine';
import { FLOOR_UNITS, WALL_UNITS, WINDOW_UNITS } from './surfaces.generated';
import type { SurfaceLine, SurfaceUnit } from './types';

const withPrices = ({ rungs, ...line }: SurfaceLine) => ({ ...line, prices: pricesByRung(rungs) });

export const FLOOR_LINE = defineSurfaceLine({
  ...withPrices(FLOOR_UNITS),
  kind: 'floor',
  role: 'floor',
  nameKeyPrefix: 'room.floors',
  tileBox: { width: 96, height: 72 },
});
export const WALL_LINE = defineSurfaceLine({
  ...withPrices(WALL_UNITS),
  kind: 'wall',
  role: 'wall',
  nameKeyPrefix: 'room.walls',
  tileBox: { width: 96, height: 72 },
});
export const WINDOW_LINE = defineHouseLine({
  ...withPrices(WINDOW_UNITS),
  kind: 'window',
  role: 'window',
  nameKeyPrefix: 'room.windows',
  shelfArt: ({ source, glass, width, height }: SurfaceUnit) => ({ source, glass, width, height }),
});

export const {
  catalog: FLOOR_CATALOG,
  shopCatalog: SHOP_FLOOR_CATALOG,
  starterId: STARTER_FLOOR_ID,
  starter: STARTER_FLOOR,
  get: getFloor,
  resolve: resolveFloor,
  isStarter: isStarterFloor,
  nameKey: floorNameKey,
} = FLOOR_LINE;
export const {
  catalog: WALL_CATALOG,
  shopCatalog: SHOP_WALL_CATALOG,
  starterId: STARTER_WALL_ID,
  starter: STARTER_WALL,
  get: getWall,
  resolve: resolveWall,
  isStarter: isStarterWall,
  nameKey: wallNameKey,
} = WALL_LINE;
export const {
  catalog: WINDOW_CATALOG,
  shopCatalog: SHOP_WINDOW_CATALOG,
  starterId: STARTER_WINDOW_ID,
  starter: STARTER_WINDOW,
  get: getWindow,
  resolve: resolveWindow,
  isStarter: isStarterWindow,
  nameKey: windowNameKey,
} = WINDOW_LINE;
