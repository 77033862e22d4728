import { loadLegacyStickerDirection } from '@/data/items/place/pageDirection';
import { displaySettings } from '@/settings/displaySettings';
import { onboardingSettings } from '@/onboarding/onboardingSettings';
import { StorageKeys } from '@/data/store/StorageKeys';
import { readLaunchLock } from '@/settings/lock/readLaunchLock';
import { loadAppFont } from '@/ui/text/fonts/appFont';
import type { ColorTheme } from '@/ui/theme/ThemeContext';

export type LaunchPrefs = {
  colorTheme: ColorTheme;
  /** The journal lock is on. */
  enablePassword: boolean;
  isFirstTimeOpen: boolean;
};

/** Rejects when it can't tell whether the journal is locked. */
export async function readLaunchPrefs(): Promise<LaunchPrefs> {
  // TODO: read how far the first run has got, as soon as there is one.
  const [colorTheme, enablePassword, isFirstTimeOpen] = await Promise.all([
    displaySettings.getColorTheme().catch(() => null),
    readLaunchLock(),
    onboardingSettings.getIsFirstTimeAppOpenAsync().catch(() => false),
    loadLegacyStickerDirection(),
    loadAppFont(),
  ]);
  return { colorTheme: colorTheme ?? StorageKeys.LIGHT_MODE, enablePassword, isFirstTimeOpen };
}
