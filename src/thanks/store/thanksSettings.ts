import { chosenId, idOrNull } from '@/data/store/chosenId';
import { createDeviceChoice } from '@/data/store/createDeviceChoice';
import { createTravellingRecord } from '@/data/store/createTravellingRecord';
import { StorageKeys } from '@/data/store/StorageKeys';
import { noteTravelWritten } from '@/data/store/travelWrittenAt';

/** The look of the thanks jar; the last one chosen holds, and none takes its place. */
export const thanksStyle = createTravellingRecord<string | null>({
  ...chosenId(),
  key: StorageKeys.THANKS_JAR_STYLE,
  isText: true,
  empty: null,
  sanitize: idOrNull,
  settle: (current, next) => next ?? current,
});

/** Other devices hear of it later, and have to know when it was chosen. */
export function chooseThanksStyle(id: string): Promise<unknown> {
  void noteTravelWritten('thanksJarStyle');
  return thanksStyle.update(() => id);
}

/** The day on which the composer last opened by itself; "" for never. */
export const composerOpenedDay = createDeviceChoice({
  key: StorageKeys.THANKS_COMPOSER_AUTO_OPENED_DAY,
  parse: (stored) => stored ?? '',
  fallback: '',
  tag: 'composerOpenedDay',
});
