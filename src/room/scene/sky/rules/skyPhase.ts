import { getTimeOfDay, type TimeOfDay } from '@/moods/cat/timeOfDay';
import { sunPositionAt } from './sun';
import type { Coordinates, SkyPhase } from '../types';

/** In degrees over the horizon. Evenings glow on their way down to `night`; mornings begin at once. */
const SUN_THRESHOLDS = { night: -5, sunset: 7, horizon: -1 };

const PHASE_BY_TIME_OF_DAY: Readonly<Record<TimeOfDay, SkyPhase>> = {
  morning: 'day',
  afternoon: 'day',
  evening: 'sunset',
  night: 'night',
};

export function skyPhaseAt(date: Date, place: Coordinates | null): SkyPhase {
  const time = getTimeOfDay(date);
  // Bedtime is night, even where the sun still shines.
  if (time === 'night' || !place) return PHASE_BY_TIME_OF_DAY[time];
  const { altitude, afternoon } = sunPositionAt(date.getTime(), ...place);
  if (altitude < SUN_THRESHOLDS.night) return 'night';
  if (afternoon) return altitude < SUN_THRESHOLDS.sunset ? 'sunset' : 'day';
  return altitude < SUN_THRESHOLDS.horizon ? 'night' : 'day';
}
