import { Canvas, Circle, Group, Line, Path, RadialGradient, Skia, vec } from '@shopify/react-native-skia';
import { StyleSheet } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import type { GraphCamera } from './useGraphCamera';
import type { PictureStar, StarPicture } from './starPicture';
import {
  BLOOM_HOLD,
  STAR_BLOOMS,
  STAR_GLYPH_BOX,
  STAR_GLYPH_GRADIENT,
  STAR_GLYPH_PATH,
  UNIVERSE_COLORS,
  withAlpha,
} from './universeLook';

const STAR = Skia.Path.MakeFromSVGString(STAR_GLYPH_PATH) ?? Skia.Path.Make();
const MIDDLE = vec(0, 0);
const GLYPH_MIDDLE = vec(STAR_GLYPH_BOX / 2, STAR_GLYPH_BOX / 2);

/** Stars and links, drawn once and moved as one. */
export function UniverseStars({ picture, camera }: { picture: StarPicture; camera: GraphCamera }) {
  const { translateX, translateY, scale } = camera;
  const view = useDerivedValue(() => [
    { translateX: translateX.get() },
    { translateY: translateY.get() },
    { scale: scale.get() },
  ]);
  return (
    <Canvas style={StyleSheet.absoluteFill} pointerEvents="none">
      <Group transform={view}>
        {picture.links.map(({ from, to }, at) => (
          <Line key={at} p1={from} p2={to} color={UNIVERSE_COLORS.link} strokeWidth={1} strokeCap="round" />
        ))}
        {picture.stars.map((star) => (
          <Star key={star.id} {...star} />
        ))}
      </Group>
    </Canvas>
  );
}

const Star = ({ x, y, size, isQuiet }: PictureStar) => (
  <Group transform={[{ translateX: x }, { translateY: y }, { scale: size }]} opacity={isQuiet ? 0.55 : 1}>
    {STAR_BLOOMS.map(({ radius, color, opacity }) => (
      <Circle key={color} c={MIDDLE} r={radius}>
        <RadialGradient
          c={MIDDLE}
          r={radius}
          colors={[withAlpha(color, opacity), withAlpha(color, opacity), withAlpha(color, 0)]}
          positions={[0, BLOOM_HOLD, 1]}
        />
      </Circle>
    ))}
    <Group transform={[{ scale: 1 / STAR_GLYPH_BOX }, { translateX: -12 }, { translateY: -12 }]}>
      <Path path={STAR}>
        <RadialGradient
          c={GLYPH_MIDDLE}
          r={STAR_GLYPH_BOX / 2}
          colors={STAR_GLYPH_GRADIENT.map(({ color }) => color)}
          positions={STAR_GLYPH_GRADIENT.map(({ at }) => at)}
        />
      </Path>
    </Group>
  </Group>
);
