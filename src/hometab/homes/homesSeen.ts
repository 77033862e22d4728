import { createSeenMark } from '@/base/store/createSeenMark';
import { StorageKeys } from '@/base/store/StorageKeys';

/** Whether the user has seen the label that explains the signpost. */
export const homesSignSeen = createSeenMark(
  StorageKeys.ROOM_HOMES_SIGN_SEEN,
  'Homes sign',
  StorageKeys.ROOM_HOMES_LABEL_SEEN,
);

/** Whether the user has seen the introduction to having several rooms. */
export const homesIntroSeen = createSeenMark(StorageKeys.ROOM_HOMES_INTRO_SEEN, 'Homes intro');
