import { StorageKeys } from '@/data/store/StorageKeys';
import { storedText } from '@/data/store/storedValue';

const thanksStyle = storedText(StorageKeys.THANKS_JAR_STYLE, { synced: true });
const thanksDay = storedText(StorageKeys.THANKS_COMPOSER_AUTO_OPENED_DAY);

export const thanksSettings = {
  getThanksJarStyleAsync: thanksStyle.get,
  setThanksJarStyleAsync: thanksStyle.set,
  getThanksComposerAutoOpenedDayAsync: thanksDay.get,
  setThanksComposerAutoOpenedDayAsync: thanksDay.set,
};
