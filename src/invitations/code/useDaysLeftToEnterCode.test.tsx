import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { device } from '@/platform/device';
import { useDaysLeftToEnterCode } from './useDaysLeftToEnterCode';

const today = vi.hoisted(() => Date.now());
vi.mock('@/account/startDate/useAccountStart', () => ({ useAccountStart: () => today }));

it('lets the user enter a friend’s code only on a device that the server can identify', async () => {
  const id = vi.spyOn(device, 'id').mockResolvedValue(null);
  const renderDaysLeft = async () => {
    const { result } = renderHook(useDaysLeftToEnterCode);
    await act(async () => undefined);
    return result.current;
  };
  expect(await renderDaysLeft()).toBe(0);
  id.mockResolvedValue('phone');
  expect(await renderDaysLeft()).toBe(14);
});
