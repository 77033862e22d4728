/** The times at which something on the timeline starts, each once and in their order. */
export const timelineMarks = (
  timeline: Readonly<Record<string, { startMs: number }>>,
  more: readonly number[] = [],
): number[] =>
  Array.from(new Set([...Object.values(timeline).map(({ startMs }) => startMs), ...more])).toSorted(
    (one, other) => one - other,
  );
