import type { ComponentType } from 'react';
import { REGIONS, type RegionName } from './regions';

export const Region = ({ name }: { name: RegionName }) => {
  const parts: readonly ComponentType[] = REGIONS[name];
  return parts.map((Part, at) => <Part key={at} />);
};
