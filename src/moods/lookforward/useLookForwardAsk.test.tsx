import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { dayKey } from '@/app/runtime/days/dayKey';
import { entryRow } from '@/data/db/testing/entryRow';
import { entriesState } from '@/data/entries/entriesState';
import { lookForwardAsked } from './lookForwardAsked';
import { useLookForwardAsk } from './useLookForwardAsk';

vi.mock('./useLookForward', () => {
  const localDate = dayKey(new Date());
  return {
    useLookForward: () => ({ lines: new Map([[localDate, { localDate, text: 'Dinner with Sam' }]]) }),
  };
});

it('asks about today, but not while all of the user’s latest moods are heavy', async () => {
  await lookForwardAsked.load();
  const { result } = renderHook(useLookForwardAsk);
  expect(result.current).not.toBeNull();
  const write = (...moods: string[]) =>
    act(() => {
      const allNotes = moods.map((mood_word) => entryRow({ mood_word }));
      entriesState.set((diary) => ({ ...diary, allNotes }));
    });
  write('lonely', 'sad', 'angry', 'loved');
  expect(result.current).toBeNull();
  write('okay', 'lonely', 'sad', 'angry', 'loved');
  expect(result.current).not.toBeNull();
});
