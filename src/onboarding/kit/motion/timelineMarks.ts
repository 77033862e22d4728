/** Returns the times at which something on a timeline starts, sorted and without duplicates. */
export const timelineMarks = (
  timeline: Readonly<Record<string, { startMs: number }>>,
  more: readonly number[] = [],
): number[] =>
  Array.from(new Set([...Object.values(timeline).map(({ startMs }) => startMs), ...more])).toSorted(
    (one, other) => one - other,
  );
