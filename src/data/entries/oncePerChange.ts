/**
 * A fact about a row or a list of rows, found once for each, however many ask: rows are never changed in place.
 * It is found anew when this device has moved to another time zone.
 */
export function oncePerChange<Rows extends object, Fact>(find: (rows: Rows) => Fact): (rows: Rows) => Fact {
  const known = new WeakMap<Rows, { fact: Fact; zone: string }>();
  return (rows) => {
    const here = zoneNow();
    const held = known.get(rows);
    if (held?.zone === here) return held.fact;
    const fact = find(rows);
    known.set(rows, { fact, zone: here });
    return fact;
  };
}

const CHECK_EACH_MS = 1000;
let zone = '';
let checkedAt = 0;

/** Two offsets tell zones apart, and don't change when the clocks do. To ask for them at every row takes too long. */
function zoneNow(): string {
  const now = Date.now();
  if (zone && Math.abs(now - checkedAt) < CHECK_EACH_MS) return zone;
  const year = new Date(now).getFullYear();
  checkedAt = now;
  zone = [0, 6].map((month) => new Date(year, month, 1).getTimezoneOffset()).join();
  return zone;
}
