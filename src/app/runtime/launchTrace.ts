const LIFECYCLE_EVENTS = new Set(['session_start', 'session_end', 'screen_exit', 'app_cold_start']);

let last = { lastEvent: '', lastEventAt: 0, lastScreen: '' };

export function noteTraceEvent(name: string, at = Date.now()) {
  if (!LIFECYCLE_EVENTS.has(name)) last = { ...last, lastEvent: name, lastEventAt: at };
}

export function noteTraceScreen(name: string) {
  last = { ...last, lastScreen: name };
}
