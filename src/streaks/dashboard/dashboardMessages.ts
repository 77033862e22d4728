import type { I18n } from '@/ui/locale/i18n';
import type { MoodTrend, UserStage, WritingTime } from './dashboardStats';

type Random = () => number;
type Texts = Pick<I18n, 't'>;

const NO_VALUE = '—';

const randomOf = (lines: readonly string[], random: Random): string =>
  lines[Math.min(lines.length - 1, Math.floor(random() * lines.length))] ?? '';

/** Returns the key of the first step whose maximum is at least `count`, or `beyond` if there is none. */
const keyForCount = <Key extends string, Last extends string>(
  count: number,
  steps: readonly (readonly [most: number, key: Key])[],
  beyond: Last,
): Key | Last => steps.find(([most]) => count <= most)?.[1] ?? beyond;

/** Returns an encouraging message about the streak, chosen at random from several. */
export function getStreakSupportMessage(
  days: number,
  stage: UserStage,
  { t }: Texts,
  random: Random = Math.random,
): string {
  if (stage === 'new') {
    const steps = [
      [0, 'Zero'],
      [1, 'One'],
      [7, 'Short'],
    ] as const;
    return randomOf(t(`dashboard.streakNew${keyForCount(days, steps, 'Default')}`), random);
  }
  const steps = [
    [0, 'Zero'],
    [3, 'Short'],
    [7, 'Week'],
    [14, 'TwoWeeks'],
  ] as const;
  return randomOf(t(`dashboard.streakEstablished${keyForCount(days, steps, 'Long')}`), random);
}

/** Returns an encouraging message about the month. Some of the messages include the number of days. */
export function getMonthSupportMessage(
  days: number,
  stage: UserStage,
  { t }: Texts,
  random: Random = Math.random,
): string {
  const count = { count: days };
  const counted = (line: string, lines: readonly string[]) => randomOf([line, ...lines], random);
  if (stage === 'new') {
    if (days >= 3) return counted(t('dashboard.monthNewDynamic', count), t('dashboard.monthNewDefault'));
    const key = keyForCount(
      days,
      [
        [0, 'Zero'],
        [1, 'One'],
      ] as const,
      'Two' as const,
    );
    return randomOf(t(`dashboard.monthNew${key}`), random);
  }
  if (days === 0) return randomOf(t('dashboard.monthEstablishedZero'), random);
  if (days > 15) return randomOf(t('dashboard.monthEstablishedMany'), random);
  return days <= 5
    ? counted(t('dashboard.monthEstablishedFewDynamic', count), t('dashboard.monthEstablishedFew'))
    : counted(t('dashboard.monthEstablishedModerateDynamic', count), t('dashboard.monthEstablishedModerate'));
}

const TREND_KEY_SUFFIX = { improving: 'Improving', steady: 'Steady', heavier: 'Heavier' } as const;

export const getMoodTrendSupportMessage = (
  trend: MoodTrend | null,
  { t }: Texts,
  random: Random = Math.random,
): string =>
  trend
    ? randomOf(t(`dashboard.moodTrend${TREND_KEY_SUFFIX[trend]}`), random)
    : t('dashboard.moodTrendDefault');

export const getTrendDisplayText = (trend: MoodTrend | null, { t }: Texts): string =>
  trend ? t(`dashboard.trendDisplay${TREND_KEY_SUFFIX[trend]}`) : NO_VALUE;

const TIME_KEY_SUFFIX = { morning: 'Morning', afternoon: 'Afternoon', night: 'Night' } as const;

export const getWritingTimeDisplayText = (time: WritingTime | null, { t }: Texts): string =>
  time ? t(`dashboard.writingTime${TIME_KEY_SUFFIX[time]}`) : NO_VALUE;

export function getEntriesInterpretation(entries: number, stage: UserStage, { t }: Texts): string {
  if (stage === 'new')
    return t(
      `dashboard.entriesNew${keyForCount(
        entries,
        [
          [0, 'Zero'],
          [1, 'One'],
          [5, 'Few'],
        ] as const,
        'Default',
      )}`,
    );
  return t(
    `dashboard.entriesEstablished${keyForCount(
      entries,
      [
        [20, 'Few'],
        [50, 'Moderate'],
      ] as const,
      'Many',
    )}`,
  );
}

export function getStreakInterpretation(days: number, stage: UserStage, { t }: Texts): string {
  if (stage === 'new')
    return t(
      `dashboard.streakInterpretationNew${keyForCount(
        days,
        [
          [0, 'Zero'],
          [1, 'One'],
          [3, 'Short'],
        ] as const,
        'Default',
      )}`,
    );
  return t(
    `dashboard.streakInterpretationEstablished${keyForCount(
      days,
      [
        [7, 'Short'],
        [14, 'Moderate'],
      ] as const,
      'Long',
    )}`,
  );
}
