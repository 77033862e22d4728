import { useSyncExternalStore } from 'react';
import { useStore } from '@/app/runtime/useStore';
import { liveSyncMedia } from '../media/liveSyncMedia';
import { arePhotosComing, syncMediaState } from '../media/syncMediaState';

/** Whether photos of the first sync are still to arrive. */
export function useSyncPhotosComing(): boolean {
  const isOn = useStore(liveSyncMedia) !== null;
  const areComing = useSyncExternalStore(syncMediaState.subscribe, () =>
    arePhotosComing(syncMediaState.snapshot().value),
  );
  return isOn && areComing;
}
