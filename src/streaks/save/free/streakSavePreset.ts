import { isQaBuild } from '@/app/runtime/qa/isQaBuild';
import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';
import type { StreakFreeSaveAnswer } from '@/streaks/save/free/freeSaveAnswer';

export const STREAK_SAVE_PRESETS = ['available', 'exhausted', 'unavailable'] as const;
type Preset = (typeof STREAK_SAVE_PRESETS)[number];

const preset = createStore<Preset | null>(null);

/** What stands in for the server of free saves. Null leaves it to the server, as in every build but those for testers. */
export function setStreakSaveDevPreset(next: Preset | null): void {
  if (isQaBuild()) preset.set(next);
}

export const useStreakSaveDevPreset = (): Preset | null => useStore(preset);

/** Null without a preset. Saves nothing: a redeemed day would stay in the tester's diary. */
export function devStreakSaveAnswer(path: 'status' | 'redeem'): StreakFreeSaveAnswer | null {
  const outcome = preset.get();
  if (outcome === 'available' && path === 'status') return { outcome, remaining: 2 };
  if (outcome === 'exhausted') return { outcome, remaining: 0 };
  return outcome && { outcome: 'unavailable' };
}
