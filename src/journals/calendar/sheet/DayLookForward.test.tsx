import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import * as keptLines from '@/moods/lookforward/keptLines';
import { changedLine } from '@/moods/lookforward/lookForwardLine';
import { UiProviders } from '@/ui/UiProviders';
import { DayLookForward } from './DayLookForward';

const DAY = '2026-10-20';
const remoteLine = changedLine(DAY, undefined, 'Dinner', '2026-10-14T08:00:00.000Z');
const sheet = (line?: typeof remoteLine) => (
  <UiProviders>
    <DayLookForward day={DAY} line={line} tense="future" onAction={() => undefined} />
  </UiProviders>
);

it('lets the user keep writing when another device’s line arrives', () => {
  const save = vi.spyOn(keptLines, 'saveOrKeepLine').mockResolvedValue('saved');
  const { rerender } = render(sheet());
  fireEvent.change(screen.getByTestId('look-forward-input'), { target: { value: 'Pic' } });
  rerender(sheet(remoteLine));
  expect(save).not.toHaveBeenCalled();
  screen.getByDisplayValue('Pic');
});
