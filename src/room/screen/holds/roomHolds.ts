/** Null: nothing to show. */
export type HoldPhase = 'waiting' | 'showing' | 'leaving' | null;

type HoldRow = {
  /** What is pushed comes up by itself once the room is in front; the rest answers a tap. */
  kind: 'pushed' | 'asked';
  /** A native window needs a pause after another one has gone. */
  surface: 'native' | 'room';
};

/** All that the room shows by itself, first come first: one line each. */
export const HOLD_ROWS = {
  homeTutorial: { kind: 'pushed', surface: 'room' },
  streakIntro: { kind: 'pushed', surface: 'native' },
  streakSave: { kind: 'pushed', surface: 'native' },
  villageVisit: { kind: 'pushed', surface: 'native' },
  villageGift: { kind: 'asked', surface: 'native' },
  mailLetter: { kind: 'asked', surface: 'native' },
} as const satisfies Record<string, HoldRow>;

export type HoldId = keyof typeof HOLD_ROWS;
export type HoldPhases = Partial<Record<HoldId, HoldPhase>>;

const isHoldId = (id: string): id is HoldId => id in HOLD_ROWS;

export const ROOM_HOLDS: readonly { id: HoldId; kind: HoldRow['kind'] }[] = Object.keys(HOLD_ROWS)
  .filter(isHoldId)
  .map((id) => ({ id, kind: HOLD_ROWS[id].kind }));

export const isOnScreen = (phase: HoldPhase | undefined): boolean =>
  phase === 'showing' || phase === 'leaving';

/** Which one may come up now: none while another one is there, or while the room isn't in front. */
export function roomHolds(phases: HoldPhases, { inFront }: { inFront: boolean }): { next: HoldId | null } {
  const isTaken = ROOM_HOLDS.some(({ id }) => isOnScreen(phases[id]));
  const next = inFront && !isTaken ? ROOM_HOLDS.find(({ id }) => phases[id] === 'waiting') : undefined;
  return { next: next?.id ?? null };
}
