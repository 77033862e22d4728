import { afterEach, expect, it, vi } from 'vitest';
import { entryRow } from '@/data/db/testing/entryRow';
import { fieldsOfRow } from '@/editor/entry/entryFields';
import { makeI18nForLocale } from '@/ui/locale/i18n';
import { buildNoteExportInput } from './buildNoteExportInput';

afterEach(() => vi.unstubAllEnvs());

it('prints the same day for an entry about a past day, even in another time zone', () => {
  vi.stubEnv('TZ', 'America/New_York');
  const entry = fieldsOfRow(entryRow({ created_at: '2026-10-14T00:00:00.000+02:00' }));
  const input = buildNoteExportInput(entry, {
    i18n: makeI18nForLocale('en'),
    pageTheme: 'light',
    window: { width: 390, height: 844, pixelRatio: 1 },
    textScale: 1,
  });
  expect(input.dateLabel).toBe('Oct 14, 2026');
});
