import { View } from 'react-native';
import { useData } from '@/stickers/store/useData';
import type { JarBody, JarWorld } from '../core/jarWorld';
import { jarBody, jarStage, plainSticker, type RenderSticker } from './JarBodies';

/** Stickers that lie still. */
export function StillJarPile(props: {
  bodies: readonly JarBody[];
  world: JarWorld;
  renderSticker?: RenderSticker;
}) {
  const { bodies, world, renderSticker = plainSticker } = props;
  const { findStickerFromId } = useData();
  const size = 2 * world.radius;
  return (
    <View style={jarStage}>
      {bodies.slice(0, world.count).map(({ id, moodId }, at) => {
        const sticker = findStickerFromId(moodId);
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
