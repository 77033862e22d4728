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

export const appIcons: AppIcons = service?.supportsAlternateIcons
  ? {
      isAvailable: () => true,
      get: async () => service.getAppIconName(),
      async set(name) {
        await service.setAlternateAppIcon(name);
      },
    }
  : none;
