import type { ComponentType } from 'react';
import { REGIONS, type RegionName } from './regions';

/** Shows the elements that `REGIONS` lists for one part of the room's screen. */
export const Region = ({ name }: { name: RegionName }) => {
  const parts: readonly ComponentType[] = REGIONS[name];
  return parts.map((Part, at) => <Part key={at} />);
};
