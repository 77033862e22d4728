import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import * as sky from '@/room/scene/sky/useSky';
import { AutumnBackdrop } from './AutumnBackdrop';

it('has leaves in autumn only', () => {
  const countLeaves = (season: 'autumn' | 'winter') => {
    vi.spyOn(sky, 'useSky').mockReturnValue({ phase: 'day', weather: 'clear', season });
    const { unmount } = render(<AutumnBackdrop />);
    const count = screen.queryAllByTestId('autumn-leaf').length;
    unmount();
    return count;
  };
  expect([countLeaves('autumn'), countLeaves('winter')]).toEqual([7, 0]);
});
