import { Image } from 'react-native';
import { villageArt } from '@/ui/art/village.generated';
import type { VillageFeeling } from '../rules/feelings';

export const FEELING_TINTS: Readonly<Record<VillageFeeling, string>> = {
  hug: '#FFD9DD',
  thinking: '#E3D7FA',
  cheer: '#FFE9B0',
  luck: '#D3F0DD',
  thanks: '#FBDCEB',
  laugh: '#FFE0C4',
  soup: '#D6EAFB',
  night: '#D9D6F5',
};

export const FeelingIcon = ({ feeling, size }: { feeling: VillageFeeling; size: number }) => (
  <Image
    source={villageArt[`village/feeling-${feeling}`].source}
    style={{ width: size, height: size }}
    aria-hidden
  />
);
