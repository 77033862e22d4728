import { isFilledText } from '@/data/store/json';
import { chosenId } from '@/sync/devicestate/chosenId';
import type { DeviceStateRule } from '@/sync/devicestate/travellingRecord';
import { thanksSettings } from './thanksSettings';

const { getThanksJarStyleAsync: read, setThanksJarStyleAsync: store } = thanksSettings;

/** The look of the thanks jar; the last one chosen holds. */
export const thanksStyleTravels: DeviceStateRule = {
  ...chosenId(),
  door: {
    read,
    async write(update) {
      const next = update(await read());
      if (isFilledText(next) && !(await store(next))) throw new Error('The jar’s style is not stored');
    },
  },
};
