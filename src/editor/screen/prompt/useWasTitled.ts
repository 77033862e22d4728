import { useState, useSyncExternalStore } from 'react';
import type { OpenEntry } from '@/editor/entry/OpenEntry';

/** A question takes the place of the title, unless there is one; who empties it to write another one keeps the field. */
export function useWasTitled({ fields }: OpenEntry): boolean {
  const read = () => fields.get().title.trim() !== '';
  const isTitled = useSyncExternalStore(fields.subscribe, read, read);
  const [wasTitled, setWasTitled] = useState(isTitled);
  if (isTitled && !wasTitled) setWasTitled(true);
  return wasTitled;
}
