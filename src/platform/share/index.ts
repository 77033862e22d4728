import { shareAsync } from 'expo-sharing';
import { Share as SystemShare } from 'react-native';
import type { Share } from './types';

export type { Share, ShareFilesOptions } from './types';

export const share: Share = {
  hasSheet: () => true,
  async text(message) {
    await SystemShare.share({ message });
  },
  /** The share sheet takes one file at a time. */
  async files(addresses, { type, appleType, title }) {
    for (const address of addresses) {
      await shareAsync(address, { mimeType: type, UTI: appleType, dialogTitle: title });
    }
    return addresses.length > 0;
  },
};
