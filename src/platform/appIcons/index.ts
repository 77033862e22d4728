import { requireOptionalNativeModule } from 'expo';
import type { AppIcons } from './types';
import { appIcons as none } from './index.web';

type IconService = {
  supportsAlternateIcons: boolean;
  getAppIconName: () => string | null;
  setAlternateAppIcon: (name: string | null) => Promise<unknown>;
};

/** Part of the builds that declare icons to choose from. */
const service = requireOptionalNativeModule<IconService>('ExpoAlternateAppIcons');

/** What this run has set. */
let latest: string | null | undefined;

export const appIcons: AppIcons = service?.supportsAlternateIcons
  ? {
      isAvailable: () => true,
      changesInFront: process.env.EXPO_OS === 'ios',
      get: async () => (latest === undefined ? service.getAppIconName() : latest),
      async set(name) {
        // Until it is opened anew, Android takes the icon by which it was opened for the one that shows, and would leave
        // the one that shows beside the next.
        if (latest !== undefined && latest !== service.getAppIconName()) return;
        await service.setAlternateAppIcon(name);
        latest = name;
      },
    }
  : none;
