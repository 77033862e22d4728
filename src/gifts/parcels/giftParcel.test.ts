import { expect, it } from 'vitest';
import { entryRow } from '@/data/db/testing/entryRow';
import type { GiftVisit } from '@/gifts/ledger/giftLedger';
import { isParcelReady } from './giftParcel';

const [today, now] = ['2026-10-14', Date.parse('2026-10-14T12:00:00Z')];
const [long, just] = ['2026-10-14T11:00:00Z', '2026-10-14T11:59:00Z'];

it.each([
  ['once its entry has come', '2026-10-01', { updated_at: just }, true, true],
  ['not before that', '2026-10-01', null, true, false],
  ['though its entry is gone', '2026-10-01', null, false, true],
  ['not while another device may write the entry', today, { updated_at: just }, false, false],
  ['once that has rested', today, { updated_at: long }, false, true],
  ['at once after it was written here', today, { updated_at: just, edited_here_at: just }, false, true],
  ['not before today’s entry has come', today, null, false, false],
])('is offered %s', (_, day, entry, isArriving, isReady) => {
  const visit: GiftVisit = {
    id: 'visit',
    day,
    pool: 'plus',
    entry: 'journal:a',
    friend: 'rocco',
    treasure: 'rocco:key',
    placed: false,
  };
  const notes = entry ? [entryRow({ unique_id: 'a', ...entry })] : [];
  expect(isParcelReady(visit, { notes, today, now, isArriving })).toBe(isReady);
});
