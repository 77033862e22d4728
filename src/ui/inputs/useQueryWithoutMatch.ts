import { useEffect, useState } from 'react';

const NO_MATCH_DELAY_MS = 300;

/**
 * Returns a query that finds nothing, or null if there are matches. Until the user pauses, it returns the previous value,
 * since unfinished words often have no match, above all the syllables of Korean.
 */
export function useQueryWithoutMatch(query: string | null): string | null {
  const [settled, setSettled] = useState<string | null>(null);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(query), query === null ? 0 : NO_MATCH_DELAY_MS);
    return () => clearTimeout(timer);
  }, [query]);
  return query === null ? null : settled;
}
