import { StorageKeys } from '@/data/store/StorageKeys';
import { storedJson } from '@/data/store/storedValue';
import { firstRunInProgress, parseFirstRunState } from './firstRunState';

const checkpoint = storedJson(StorageKeys.ONBOARDING_FIRST_RUN, parseFirstRunState);

/** Null also for a first run that this version can't go on with. */
export const readFirstRunCheckpoint = checkpoint.get;
export const writeFirstRunCheckpoint = checkpoint.set;

export const isFirstRunInProgressAsync = async (): Promise<boolean> =>
  firstRunInProgress(await checkpoint.get(), Date.now());
