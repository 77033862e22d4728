import { useCallback, useEffect, useState } from 'react';
import { useSettings } from '@/ui/locale/SettingsContext';

const LINE_MS = 5000;

/** The first line is any of them; the others follow in their order. */
const nextHostLine = (previous: number | null, count: number, random = Math.random): number =>
  previous === null ? Math.floor(random() * count) % count : (previous + 1) % count;

/** What the cat of a house says to its guest. */
export function useHostLine() {
  const lines = useSettings().i18n.t('village.room.hostLines');
  const [said, setSaid] = useState<{ at: number | null; isOpen: boolean }>({ at: null, isOpen: false });
  const count = lines.length;
  // Stable: what speaks on arrival mustn't speak again with each drawing.
  const sayNext = useCallback(
    () => setSaid(({ at }) => ({ at: nextHostLine(at, count), isOpen: true })),
    [count],
  );
  const hush = () => setSaid(({ at }) => ({ at, isOpen: false }));
  useEffect(() => {
    if (!said.isOpen) return undefined;
    const timer = setTimeout(() => setSaid(({ at }) => ({ at, isOpen: false })), LINE_MS);
    return () => clearTimeout(timer);
  }, [said]);
  return { line: said.isOpen && said.at !== null ? (lines[said.at] ?? null) : null, sayNext, hush };
}
