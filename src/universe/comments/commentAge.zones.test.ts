import { afterEach, expect, it, vi } from 'vitest';
import { commentAge } from './commentAge';

afterEach(() => vi.unstubAllEnvs());

it.each([
  ['2027-10-31T02:50:00+02:00', '2027-10-31T02:10:00+01:00', '20 minutes ago'],
  ['2027-03-28T01:55:00+01:00', '2027-03-28T03:05:00+02:00', '10 minutes ago'],
  ['2027-03-27T12:00:00+01:00', '2027-03-29T12:00:00+02:00', '2 days ago'],
  // The clock of the device that requested the comment is ahead.
  ['2027-03-28T12:10:00+02:00', '2027-03-28T12:00:00+02:00', '1 minute ago'],
])('a comment from %s is described at %s as written %s', (createdAt, now, age) => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  expect(commentAge(createdAt, 'en', Date.parse(now))).toBe(age);
});
