import { TIME_ZONE_COORDINATES } from './timeZones.generated';
import type { Coordinates } from './types';

/** Null where nobody knows the place. */
export const coordinatesForTimeZone = (zone: string | null): Coordinates | null =>
  zone !== null && Object.hasOwn(TIME_ZONE_COORDINATES, zone) ? (TIME_ZONE_COORDINATES[zone] ?? null) : null;
