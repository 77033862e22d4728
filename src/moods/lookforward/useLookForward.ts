import { useStore } from '@/app/runtime/useStore';
import { createTableView } from '@/data/db/createTableView';
import type { LookForwardLine } from './lookForwardLine';
import { listLookForwardLines } from './lookForwardStore';

type Lines = ReadonlyMap<string, LookForwardLine>;

const shown = createTableView<Lines>(['look_forward'], listLookForwardLines, new Map());

/** What the user looks forward to, by its day. */
export function useLookForward(): { loaded: boolean; lines: Lines } {
  const { loaded, value: lines } = useStore(shown);
  return { loaded, lines };
}
