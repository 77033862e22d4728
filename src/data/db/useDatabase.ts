import { useEffect } from 'react';
import { useStore } from '@/app/runtime/useStore';
import { databaseReady, startDatabase } from './setup/setUpDatabase';

/** Sets the notes database up at the first mount; true once it may be used. */
export function useDatabase(): boolean {
  useEffect(() => {
    startDatabase().catch((error: unknown) => console.error('The notes database could not be set up', error));
  }, []);
  return useStore(databaseReady);
}
