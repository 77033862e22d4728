import { createDeviceChoice } from '@/data/store/createDeviceChoice';
import { StorageKeys } from '@/data/store/StorageKeys';

type Seen = '1' | '';

/** The user has read where the sign to the rooms leads. */
export const homesLabelSeen = createDeviceChoice({
  key: StorageKeys.ROOM_HOMES_LABEL_SEEN,
  fallback: false,
  parse: (stored) => stored === 'true',
  tag: 'Homes label',
});

/** The user has read what several rooms are good for. */
export const homesIntroSeen = createDeviceChoice<Seen>({
  key: StorageKeys.ROOM_HOMES_INTRO_SEEN,
  fallback: '',
  parse: (stored) => (stored === '1' ? '1' : ''),
  tag: 'Homes intro',
});
