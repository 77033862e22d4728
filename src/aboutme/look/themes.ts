import { useFlag } from '@/app/remote/flags/flags';
import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import { useHeldJson } from '@/data/store/useHeld';
import { aboutMeRecord } from '../record/heldAboutMe';
import { ABOUT_ME_THEMES, type AboutMeTheme, type AboutMeThemeId, aboutMeThemeById } from './themeList';

/** The theme that is being tried on, until it is kept or given back. */
export const triedTheme = createStore<AboutMeThemeId | null>(null);

/** The theme that the user has kept. */
export function useKeptAboutMeTheme(): AboutMeTheme {
  const { theme } = useHeldJson(aboutMeRecord).value;
  return useFlag('about_me_themes_enabled') ? aboutMeThemeById(theme) : ABOUT_ME_THEMES[0];
}

/** All devices of the user follow. */
export const keepAboutMeTheme = (theme: AboutMeThemeId) =>
  aboutMeRecord.keep((record) => ({
    ...record,
    theme,
    themeAt: Math.max(Date.now(), record.themeAt + 1),
  }));

/** The theme in which everything is shown now. */
export function useAboutMeTheme(): AboutMeTheme {
  const kept = useKeptAboutMeTheme();
  const tried = useStore(triedTheme);
  return tried === null ? kept : aboutMeThemeById(tried);
}
