/**
 * A fact about a row or a list of rows, found once for each, however many ask: rows are never changed in place.
 * All are found anew when this device has moved to another time zone.
 */
export function oncePerChange<Rows extends object, Fact>(find: (rows: Rows) => Fact): (rows: Rows) => Fact {
  let known = new WeakMap<Rows, Fact>();
  let knownIn = '';
  return (rows) => {
    const here = zoneNow();
    if (here !== knownIn) {
      known = new WeakMap();
      knownIn = here;
    }
    const held = known.get(rows);
    if (held !== undefined) return held;
    const fact = find(rows);
    known.set(rows, fact);
    return fact;
  };
}

let zone: string | undefined;

/** Where the device is. Two offsets tell zones apart, and don't change when the clocks do. */
export function zoneNow(): string {
  if (zone === undefined) {
    const year = new Date().getFullYear();
    zone = [0, 6].map((month) => new Date(year, month, 1).getTimezoneOffset()).join();
    // Asked once for all rows of one go.
    queueMicrotask(() => (zone = undefined));
  }
  return zone;
}
