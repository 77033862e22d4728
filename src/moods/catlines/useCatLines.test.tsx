import { renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { dayKey } from '@/base/runtime/days/dayKey';
import { entryRow } from '@/data/db/testing/entryRow';
import { entriesState } from '@/data/entries/entriesState';
import { makeI18nForLocale } from '@/ui/locale/i18n';
import { UiProviders } from '@/ui/UiProviders';
import { useCatLines } from './useCatLines';

// The test DOM has no database.
vi.mock('@/streaks/pill/usePillStreak', () => ({ usePillStreak: () => ({ count: 1, visible: true }) }));
vi.mock('@/data/days/useThanksDays', () => ({ useThanksDays: () => ({ loaded: true, days: new Set() }) }));

it('says something comforting on a heavy day, and makes no jokes about the roof or the rain', () => {
  const entry = entryRow({ created_at: `${dayKey(Date.now())}T07:00:00`, mood_word: 'sad' });
  entriesState.set((diary) => ({ ...diary, allNotes: [entry], isHydrated: true }));
  const { result } = renderHook(() => useCatLines(() => ['rain']), { wrapper: UiProviders });
  const line = result.current.pickTapLine({ isOnRoof: true, takeNewsLine: () => null });
  expect(makeI18nForLocale('en').t('nolloBand.insightMoodHeavier')).toContain(line);
});
