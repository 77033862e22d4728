import { View } from 'react-native';
import type { JarBody, JarWorld } from '../core/jarWorld';
import { plainSticker, type RenderSticker } from './JarBodies';
import { jarBody, jarStage } from './MovingBody';
import { useFindSticker } from './useFindSticker';

/** Stickers that lie still. */
export function StillJarPile(props: {
  bodies: readonly JarBody[];
  world: JarWorld;
  renderSticker?: RenderSticker;
}) {
  const { bodies, world, renderSticker = plainSticker } = props;
  const findSticker = useFindSticker();
  const size = 2 * world.radius;
  return (
    <View style={jarStage}>
      {bodies.slice(0, world.count).map(({ id, moodId }, at) => {
        const sticker = findSticker(moodId);
        const [x = 0, y = 0, angle = 0] = [world.xs[at], world.ys[at], world.angles[at]];
        const transform = [
          { translateX: x - world.radius },
          { translateY: y - world.radius },
          { rotate: `${angle}rad` },
        ];
        return (
          sticker && (
            <View key={id} style={[jarBody, { width: size, height: size, transform }]}>
              {renderSticker(sticker, size)}
            </View>
          )
        );
      })}
    </View>
  );
}
