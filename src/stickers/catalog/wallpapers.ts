import { backgroundsArt } from '@/ui/art/backgrounds.generated';
import type { Picture } from '@/ui/art/picture';
import type { ColorTheme } from '@/ui/theme/ThemeContext';

export const WALLPAPER_TABS = ['Calm', 'Cozy', 'Sweet', 'Nature', 'Night', 'Holiday'] as const;
export type WallpaperTab = (typeof WALLPAPER_TABS)[number];

export type WallpaperLayers = {
  source: Picture;
  /** How the page picture fills the page. */
  imageStyle: 'cover' | 'repeat';
  /** Bands along the edges of the page. */
  topSource?: Picture;
  bottomSource?: Picture;
};

export type Wallpaper = WallpaperLayers & {
  id: string;
  /** The colour of its paper. */
  value: string;
  tab: WallpaperTab;
  /** The theme whose text colour reads well on it. */
  theme: ColorTheme;
  previewSource: Picture;
  /** Drawn for wide windows. */
  tablet?: Partial<WallpaperLayers>;
};

/** An entry that has no background of its own. */
export const DEFAULT_BACKGROUND = { id: null, value: 'default' } as const;

const art: Partial<Record<string, Picture>> = backgroundsArt;

export const WALLPAPERS: readonly Wallpaper[] = Object.entries(backgroundsArt).flatMap(([path, source]) => {
  const previewSource = art[`${path}-preview`];
  const tab = 'tab' in source && WALLPAPER_TABS.find((name) => name === source.tab);
  if (!tab || !previewSource) return [];
  return {
    id: path.slice('background/'.length),
    value: source.ground,
    tab,
    theme: source.theme === 'dark' ? 'dark' : 'light',
    previewSource,
    source,
    imageStyle: 'cover',
    topSource: art[`${path}-top`],
    bottomSource: art[`${path}-bottom`],
  };
});

/** Entries know a wallpaper by its id. */
export const findWallpaperFromId = (id: string | number | null | undefined): Wallpaper | undefined =>
  WALLPAPERS.find((wallpaper) => wallpaper.id === id);
