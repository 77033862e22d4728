import { accountSettings } from './settings/account';
import { appSettings } from './settings/app';
import { roomSettings } from './settings/room';
import { roomLedgerSettings } from './settings/roomLedger';
import { stickerSettings } from './settings/stickers';
import { writingSettings } from './settings/writing';

/**
 * The settings and small records of this device. Getters give their default for what can't be read;
 * setters tell whether the value is stored.
 */
export const keyValueStore = {
  ...appSettings,
  ...writingSettings,
  ...stickerSettings,
  ...roomSettings,
  ...roomLedgerSettings,
  ...accountSettings,
};
