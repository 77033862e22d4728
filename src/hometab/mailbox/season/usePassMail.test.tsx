import { renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { remoteConfig } from '@/base/remote/config/remoteConfig';
import { changeRemoteConfig } from '@/base/remote/useRemoteConfig';
import { roomState } from '@/room/state/roomState';
import { usePassMail } from './usePassMail';

it('keeps what December has left for the user, but the cat only mentions it in the first week', async () => {
  await remoteConfig.setDefaults({ pass_enabled: true });
  changeRemoteConfig({});
  const checkIn = { id: 'quest:c:2026-12-20', source: 'daily_checkin', amount: 10 };
  roomState.set((room) => ({ ...room, isHydrated: true, ledger: { grants: [checkIn], purchases: [] } }));
  vi.useFakeTimers({ toFake: ['Date'] });
  const mailOn = (month: number, day: number) => {
    vi.setSystemTime(new Date(2027, month - 1, day, 12));
    return renderHook(usePassMail).result.current;
  };
  expect(mailOn(1, 2)).toMatchObject({ isWaiting: true, spoken: expect.stringContaining('is over') });
  expect(mailOn(2, 14)).toMatchObject({ isWaiting: true, spoken: undefined });
});
