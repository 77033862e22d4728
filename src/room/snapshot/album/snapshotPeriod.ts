import { dayKey } from '@/app/runtime/days/dayKey';
import { shiftDay } from '@/app/runtime/days/shiftDay';
import { formatMonthName, formatMonthYear, formatWeekday } from '@/ui/locale/days/dates';

type Period =
  | { kind: 'today' | 'yesterday' | 'lastWeek' | 'thisMonth' }
  | { kind: 'weekday'; date: Date }
  | { kind: 'month'; date: Date; withYear: boolean };

type PeriodLabels = Record<'today' | 'yesterday' | 'lastWeek' | 'thisMonth', string>;

/** How long ago, in days of this device and weeks that begin on Monday. */
function snapshotPeriod(date: Date, now = new Date()): Period {
  const [day, today] = [dayKey(date), dayKey(now)];
  const monday = shiftDay(today, -((now.getDay() + 6) % 7));
  if (day >= today) return { kind: 'today' };
  if (day === shiftDay(today, -1)) return { kind: 'yesterday' };
  if (day >= monday) return { kind: 'weekday', date };
  if (day >= shiftDay(monday, -7)) return { kind: 'lastWeek' };
  const withYear = date.getFullYear() !== now.getFullYear();
  return withYear || date.getMonth() !== now.getMonth()
    ? { kind: 'month', date, withYear }
    : { kind: 'thisMonth' };
}

/** An empty text for a date that can't be read. */
export function snapshotPeriodLabel(
  createdAt: string,
  labels: PeriodLabels,
  locale: string,
  now = new Date(),
): string {
  const date = new Date(createdAt);
  if (Number.isNaN(date.getTime())) return '';
  const period = snapshotPeriod(date, now);
  if (period.kind === 'weekday') return formatWeekday(date, locale);
  if (period.kind === 'month')
    return period.withYear ? formatMonthYear(date, locale) : formatMonthName(date, locale);
  return labels[period.kind];
}
