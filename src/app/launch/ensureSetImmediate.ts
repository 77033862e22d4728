type Host = { setImmediate?: unknown };

/** Some packages call `setImmediate`, which browsers and broken engines don't have. */
export function ensureSetImmediate(host: Host = globalThis) {
  if (isSetImmediateFunctional(host)) return;
  host.setImmediate = <Args extends unknown[]>(callback: (...args: Args) => void, ...args: Args) =>
    setTimeout(callback, 0, ...args);
}

function isSetImmediateFunctional({ setImmediate }: Host): boolean {
  try {
    if (typeof setImmediate !== 'function') return false;
    setImmediate(() => undefined);
    return true;
  } catch {
    return false;
  }
}
