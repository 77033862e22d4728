// Written by `npm run art`.
import type { Roof, SeasonGifts, SurfaceLine } from './types';
import { surfacesArt as art } from '@/ui/art/surfaces.generated';

export const WALL_UNITS: SurfaceLine = {
  starterId: 'wall-dabs',
  units: [
    { id: 'wall-dabs', width: 67, height: 60, get source() { return art['room/surface/wall-dabs'].source; } },
    { id: 'wall-clouds-morning', width: 134, height: 94, get source() { return art['room/surface/wall-clouds-morning'].source; } },
    { id: 'wall-leaves-mint', width: 67, height: 94, get source() { return art['room/surface/wall-leaves-mint'].source; } },
    { id: 'wall-hearts-rose', width: 67, height: 47, get source() { return art['room/surface/wall-hearts-rose'].source; } },
    { id: 'wall-stars-lilac', width: 134, height: 94, get source() { return art['room/surface/wall-stars-lilac'].source; } },
    { id: 'wall-lattice-lemon', width: 67, height: 94, get source() { return art['room/surface/wall-lattice-lemon'].source; } },
    { id: 'acorn-cabin-sage-pinstripe-wainscot', width: 67, height: 188, get source() { return art['room/surface/acorn-cabin-sage-pinstripe-wainscot'].source; } },
    { id: 'acorn-cabin-wall-birches', width: 134, height: 188, get source() { return art['room/surface/acorn-cabin-wall-birches'].source; } },
    { id: 'acorn-cabin-wall-leaves', width: 134, height: 94, get source() { return art['room/surface/acorn-cabin-wall-leaves'].source; } },
    { id: 'christmas-fairylights-rose', width: 134, height: 94, get source() { return art['room/surface/christmas-fairylights-rose'].source; } },
    { id: 'christmas-wall-snow', width: 134, height: 94, get source() { return art['room/surface/christmas-wall-snow'].source; } },
    { id: 'christmas-wall-candy', width: 67, height: 47, get source() { return art['room/surface/christmas-wall-candy'].source; } },
  ],
  rungs: { '60': ['wall-clouds-morning', 'wall-hearts-rose'], '120': ['wall-leaves-mint', 'wall-stars-lilac', 'wall-lattice-lemon', 'acorn-cabin-wall-birches', 'acorn-cabin-wall-leaves', 'christmas-wall-snow', 'christmas-wall-candy'], '180': ['acorn-cabin-sage-pinstripe-wainscot', 'christmas-fairylights-rose'] },
  availableFrom: { '2026-11-01': ['acorn-cabin-sage-pinstripe-wainscot', 'acorn-cabin-wall-birches', 'acorn-cabin-wall-leaves'], '2026-12-01': ['christmas-fairylights-rose', 'christmas-wall-snow', 'christmas-wall-candy'] },
  plusGiftFrom: { '2026-11-01': ['acorn-cabin-sage-pinstripe-wainscot', 'acorn-cabin-wall-birches', 'acorn-cabin-wall-leaves'], '2026-12-01': ['christmas-fairylights-rose', 'christmas-wall-snow', 'christmas-wall-candy'] },
};

export const FLOOR_UNITS: SurfaceLine = {
  starterId: 'floor-boards',
  units: [
    { id: 'floor-boards', width: 201, height: 128, get source() { return art['room/surface/floor-boards'].source; } },
    { id: 'floor-checks-cream', width: 67, height: 64, get source() { return art['room/surface/floor-checks-cream'].source; } },
    { id: 'floor-tiles-mint', width: 67, height: 64, get source() { return art['room/surface/floor-tiles-mint'].source; } },
    { id: 'floor-carpet-lilac', width: 67, height: 64, get source() { return art['room/surface/floor-carpet-lilac'].source; } },
    { id: 'floor-parquet-rose', width: 134, height: 64, get source() { return art['room/surface/floor-parquet-rose'].source; } },
    { id: 'floor-mat-straw', width: 134, height: 128, get source() { return art['room/surface/floor-mat-straw'].source; } },
    { id: 'acorn-cabin-cream-herringbone', width: 67, height: 64, get source() { return art['room/surface/acorn-cabin-cream-herringbone'].source; } },
    { id: 'acorn-cabin-floor-moss', width: 134, height: 64, get source() { return art['room/surface/acorn-cabin-floor-moss'].source; } },
    { id: 'acorn-cabin-floor-stones', width: 134, height: 128, get source() { return art['room/surface/acorn-cabin-floor-stones'].source; } },
    { id: 'christmas-wool-plaid-soft', width: 67, height: 64, get source() { return art['room/surface/christmas-wool-plaid-soft'].source; } },
    { id: 'christmas-floor-gingerbread', width: 67, height: 64, get source() { return art['room/surface/christmas-floor-gingerbread'].source; } },
    { id: 'christmas-floor-frost', width: 201, height: 64, get source() { return art['room/surface/christmas-floor-frost'].source; } },
  ],
  rungs: { '60': ['floor-checks-cream', 'floor-mat-straw'], '120': ['floor-tiles-mint', 'floor-carpet-lilac', 'floor-parquet-rose', 'acorn-cabin-floor-moss', 'acorn-cabin-floor-stones', 'christmas-floor-gingerbread', 'christmas-floor-frost'], '180': ['acorn-cabin-cream-herringbone', 'christmas-wool-plaid-soft'] },
  availableFrom: { '2026-11-01': ['acorn-cabin-cream-herringbone', 'acorn-cabin-floor-moss', 'acorn-cabin-floor-stones'], '2026-12-01': ['christmas-wool-plaid-soft', 'christmas-floor-gingerbread', 'christmas-floor-frost'] },
  plusGiftFrom: { '2026-11-01': ['acorn-cabin-cream-herringbone', 'acorn-cabin-floor-moss', 'acorn-cabin-floor-stones'], '2026-12-01': ['christmas-wool-plaid-soft', 'christmas-floor-gingerbread', 'christmas-floor-frost'] },
};

export const WINDOW_UNITS: SurfaceLine = {
  starterId: 'window-arch',
  units: [
    { id: 'window-arch', width: 84, height: 92, get source() { return art['room/window/window-arch'].source; }, get glass() { return art['room/window/window-arch-glass'].source; } },
    { id: 'window-round', width: 84, height: 92, get source() { return art['room/window/window-round'].source; }, get glass() { return art['room/window/window-round-glass'].source; } },
    { id: 'window-flower-box', width: 84, height: 92, get source() { return art['room/window/window-flower-box'].source; }, get glass() { return art['room/window/window-flower-box-glass'].source; } },
    { id: 'window-heart', width: 84, height: 92, get source() { return art['room/window/window-heart'].source; }, get glass() { return art['room/window/window-heart-glass'].source; } },
    { id: 'acorn-cabin-window-curtain-arch', width: 84, height: 92, get source() { return art['room/window/acorn-cabin-window-curtain-arch'].source; }, get glass() { return art['room/window/acorn-cabin-window-curtain-arch-glass'].source; } },
    { id: 'christmas-window-arch-village-candle', width: 84, height: 92, get source() { return art['room/window/christmas-window-arch-village-candle'].source; }, get glass() { return art['room/window/christmas-window-arch-village-candle-glass'].source; } },
  ],
  rungs: { '180': ['window-round', 'window-flower-box', 'window-heart', 'acorn-cabin-window-curtain-arch', 'christmas-window-arch-village-candle'] },
  availableFrom: { '2026-11-01': ['acorn-cabin-window-curtain-arch'], '2026-12-01': ['christmas-window-arch-village-candle'] },
  plusGiftFrom: { '2026-11-01': ['acorn-cabin-window-curtain-arch'], '2026-12-01': ['christmas-window-arch-village-candle'] },
};

export const STARTER_ROOF_ID = 'scalloped-lilac';
export const ROOF_CATALOG: readonly Roof[] = [
  { id: 'scalloped-lilac', shape: 'scalloped', price: 0, colors: { roof: '#B9A0EC', line: '#7F62C4', cap: '#FFF3E0' } },
  { id: 'scalloped-snow', shape: 'scalloped', price: 360, colors: { roof: '#F3F7FD', line: '#A9BFE3', cap: '#9C7CE6' } },
  { id: 'scalloped-coral', shape: 'scalloped', price: 360, colors: { roof: '#F7B29B', line: '#D98268', cap: '#FFF3E0' } },
  { id: 'chimney-ink', shape: 'chimney', price: 360, colors: { roof: '#AC90EA', cap: '#FFF3E0' } },
  { id: 'chimney-moss', shape: 'chimney', price: 360, colors: { roof: '#79BFA0', cap: '#FFF3E0' } },
  { id: 'chimney-honey', shape: 'chimney', price: 360, colors: { roof: '#F0B566', cap: '#FFF3E0' } },
  { id: 'heart-cottage-rose', shape: 'heart-cottage', price: 360, colors: { roof: '#F5A3AE', line: '#DE7D8E', cap: '#F47F95', capLine: '#D2637A', frame: '#FFFDF9' } },
  { id: 'heart-cottage-sky', shape: 'heart-cottage', price: 360, colors: { roof: '#8FB9EA', line: '#6792CC', cap: '#FFD36E', capLine: '#DBA64A', frame: '#FFFDF9' } },
  { id: 'heart-cottage-mint', shape: 'heart-cottage', price: 360, colors: { roof: '#8FD3BB', line: '#5FAE92', cap: '#FFB9BE', capLine: '#DE8790', frame: '#FFFDF9' } },
  { id: 'night-gable-plum', shape: 'night-gable', price: 360, colors: { roof: '#5F4F95', cap: '#FFE3A8', line: '#8E7BC8', mountain: '#7B68B4', star: '#FFE9A8', brick: '#C98A8F' } },
  { id: 'night-gable-lagoon', shape: 'night-gable', price: 360, colors: { roof: '#3F6F8C', cap: '#FFF3E0', line: '#74A9BF', mountain: '#5B93A8', star: '#FFF3C9', brick: '#D9A78B' } },
  { id: 'night-gable-forest', shape: 'night-gable', price: 360, colors: { roof: '#3F7268', cap: '#FFE3A8', line: '#7FB5A4', mountain: '#5A9384', star: '#FFF3C9', brick: '#D9A78B' } },
  { id: 'fairy-lights-gable-acorn', shape: 'fairy-lights-gable', price: 360, availableFrom: '2026-11-01', plusGiftFrom: '2026-11-01', colors: { roof: '#C98A5B', cap: '#FFF0D6', gable: '#F6DDB4', board: '#E3BE8C', emblem: '#A9694A', sprig: 'oak' } },
  { id: 'fairy-lights-gable-candycane', shape: 'fairy-lights-gable', price: 360, availableFrom: '2026-12-01', plusGiftFrom: '2026-12-01', colors: { roof: '#E8657C', cap: '#FFF3E0', gable: '#FBD9C6', board: '#EFC0A8', emblem: '#E8657C', sprig: 'holly' } },
  { id: 'fairy-lights-gable-snowflake', shape: 'fairy-lights-gable', price: 360, availableFrom: '2026-12-01', plusGiftFrom: '2026-12-01', colors: { roof: '#8FB4E3', cap: '#FFFDF9', gable: '#E4EEFA', board: '#C6D8EE', emblem: '#6F93CB', sprig: 'holly' } },
  { id: 'fairy-lights-gable-berry', shape: 'fairy-lights-gable', price: 360, availableFrom: '2026-12-01', plusGiftFrom: '2026-12-01', colors: { roof: '#A86BA8', cap: '#FFF3E0', gable: '#F6DCEB', board: '#E2BDD6', emblem: '#A35A94', sprig: 'holly' } },
  { id: 'fairy-lights-gable-holly', shape: 'fairy-lights-gable', price: 360, availableFrom: '2026-12-01', plusGiftFrom: '2026-12-01', colors: { roof: '#5FA588', cap: '#FFF3E0', gable: '#E2F0DC', board: '#C2DBBB', emblem: '#E4546E', sprig: 'holly' } },
];

export const SEASON_GIFTS: SeasonGifts = {
  '2026-11-01': { joinGifts: ['acorn-cabin-bed-acorn', 'onesie-acorn-squirrel', 'acorn-cabin-sage-pinstripe-wainscot', 'acorn-cabin-cream-herringbone', 'acorn-cabin-window-curtain-arch', 'fairy-lights-gable-acorn'], roofPicks: [] },
  '2026-12-01': { joinGifts: ['christmas-bed-snowman-red-sky', 'onesie-snowman-twigs', 'christmas-fairylights-rose', 'christmas-wool-plaid-soft', 'christmas-window-arch-village-candle'], roofPicks: ['fairy-lights-gable-candycane', 'fairy-lights-gable-snowflake', 'fairy-lights-gable-berry', 'fairy-lights-gable-holly'] },
};
