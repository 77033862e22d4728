import { Canvas } from '@shopify/react-native-skia';
import { StyleSheet } from 'react-native';
import { useShopMotion } from '@/stickers/shop/scene/useShopMotionGate';
import type { StickerLight } from '../../stickerTilt';
import type { StickerMaterial } from '../../tierStyles';
import { GlitterSparkle } from './GlitterSparkle.scene';
import { GlossSweep } from './GlossSweep.scene';
import { HoloFoil } from './HoloFoil.scene';
import { MaterialLight } from './MaterialLight.scene';
import { OutlineMask } from './OutlineMask.scene';
import { useHoloGlint } from './useHoloGlint';
import { useOutline } from './useOutline.scene';

/** White paper catches less light than what shines by itself. */
const MATTE_SHARE = 0.35;

export type MaterialEffectsProps = {
  border: string;
  size: number;
  material: StickerMaterial;
  light?: StickerLight;
  still: boolean;
  /** The glint of the foil comes again and again. */
  repeat: boolean;
};

/** All that moves on one sticker, on one canvas. */
export function MaterialEffects(props: MaterialEffectsProps) {
  const { border, size, material, light } = props;
  const moving = useShopMotion();
  const still = props.still || !moving;
  const repeat = props.repeat && moving;
  const outline = useOutline(border);
  // Skia draws with a React of its own, which lacks some hooks: this one runs outside the canvas.
  const glint = useHoloGlint(still, repeat);
  if (!outline) return null;
  return (
    <Canvas style={styles.canvas}>
      {material.kind === 'glitter' && <HoloFoil {...{ outline, size, light, glint }} foil={material.foil} />}
      <OutlineMask outline={outline} size={size}>
        {material.kind === 'glitter' && <GlitterSparkle size={size} material={material} light={light} />}
        {material.kind === 'gloss' && !still && <GlossSweep size={size} material={material} />}
        {light && (
          <MaterialLight size={size} light={light} share={material.kind === 'matte' ? MATTE_SHARE : 1} />
        )}
      </OutlineMask>
    </Canvas>
  );
}

const styles = StyleSheet.create({ canvas: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
