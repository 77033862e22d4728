import { chosenId, idOrNull } from '@/data/store/chosenId';
import { createTravellingRecord } from '@/data/store/createTravellingRecord';
import { StorageKeys } from '@/data/store/StorageKeys';
import { storedText } from '@/data/store/storedValue';

/** The look of the thanks jar; the last one chosen holds, and none takes its place. */
export const thanksStyle = createTravellingRecord<string | null>({
  ...chosenId(),
  key: StorageKeys.THANKS_JAR_STYLE,
  isText: true,
  empty: null,
  sanitize: idOrNull,
  settle: (current, next) => next ?? current,
});

const thanksDay = storedText(StorageKeys.THANKS_COMPOSER_AUTO_OPENED_DAY);

export const thanksSettings = {
  getThanksJarStyleAsync: thanksStyle.load,
  setThanksJarStyleAsync: (id: string) => thanksStyle.update(() => id),
  getThanksComposerAutoOpenedDayAsync: thanksDay.get,
  setThanksComposerAutoOpenedDayAsync: thanksDay.set,
};
