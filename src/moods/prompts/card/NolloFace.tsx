import { Image } from 'react-native';
import { scenesArt } from '@/ui/art/scenes.generated';

const ASPECT = 1.4036544850498338;

export const NolloFace = ({ width }: { width: number }) => (
  <Image
    source={scenesArt['nollo/cat-face'].source}
    resizeMode="contain"
    aria-hidden
    style={{ width, height: width / ASPECT, transform: [{ rotate: '-6.04deg' }] }}
  />
);
