import { useLocalDateString } from '@/ui/locale/days/useLocalDateString';
import { buildRecap } from '../model/buildRecap';
import { measureRecapEntry } from '../model/measureRecapEntry';
import { recapWindow, type RecapPeriod } from '../model/recapCalendar';
import type { RecapModel } from '../model/RecapModel';
import { isKnownSticker, useRecapSources } from '../sources/useRecapSources';

/**
 * Returns the recap of a month, a year or an anniversary. `model` is null while the data is loading, and if there is no
 * recap.
 */
export function useMonthRecap(
  period: RecapPeriod,
  key: string,
): { loaded: boolean; model: RecapModel | null } {
  const { loaded, installedAt, ...sources } = useRecapSources();
  const today = useLocalDateString();
  const timeSpan = loaded ? recapWindow(period, key, installedAt) : null;
  const model =
    timeSpan &&
    buildRecap({
      ...timeSpan,
      ...sources,
      period,
      key,
      now: new Date(`${today}T23:59:59.999`),
      isKnownSticker,
      measure: measureRecapEntry,
    });
  return { loaded, model };
}
