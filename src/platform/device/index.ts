import {
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import { modelName } from 'expo-device';
import type { Device } from './types';

export type { Device } from './types';

const isAndroid = process.env.EXPO_OS === 'android';

export const device: Device = {
  platform: isAndroid ? 'android' : 'ios',
  model: modelName,
  appVersion: nativeApplicationVersion,
  buildNumber: nativeBuildVersion,
  browser: null,
  id: async () => (isAndroid ? getAndroidId() : getIosIdForVendorAsync()),
};
