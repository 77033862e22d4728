import { useEffect, useEffectEvent } from 'react';
import { createAnimatedComponent, useAnimatedProps } from 'react-native-reanimated';
import { Path } from 'react-native-svg';
import type { Point } from '@/data/items/types';
import { hasWebGL, lazyScene } from '@/platform/canvas';
import { Svg } from '@/ui/art/Svg';
import { useSettings } from '@/ui/locale/SettingsContext';
import { showTextToast } from '@/ui/toast/showTextToast';
import { penColor } from '../pens';
import type { InkProps } from './Ink.scene';

type Props = InkProps & {
  /** Called if the ink can't be loaded, so that nothing could be saved. */
  onFailed: () => void;
};

const AnimatedPath = createAnimatedComponent(Path);
const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Shows the strokes while Skia is loading, so that the user can draw from the first moment. */
function WaitingInk({ size, strokes, line, color, width }: Props) {
  const animatedProps = useAnimatedProps(() => ({ d: svgPath(line.get()) }));
  return (
    <Svg width={size.width} height={size.height}>
      {strokes.map((stroke, at) => (
        <Path
          key={at}
          {...LINE}
          d={svgPath(stroke.p)}
          stroke={penColor(stroke.color)}
          strokeWidth={stroke.w}
        />
      ))}
      <AnimatedPath {...LINE} stroke={color} strokeWidth={width} animatedProps={animatedProps} />
    </Svg>
  );
}

/** Returns the same line as `inkPath`, as the path data of an SVG. */
function svgPath(points: readonly Point[]): string {
  'worklet';
  const [first] = points;
  if (!first) return '';
  let path = `M${first.x} ${first.y}`;
  for (let at = 1; at < points.length - 1; at += 1) {
    const { x, y } = points[at] ?? first;
    const next = points[at + 1] ?? first;
    path += `Q${x} ${y} ${(x + next.x) / 2} ${(y + next.y) / 2}`;
  }
  const last = points.at(-1) ?? first;
  return `${path}L${last.x} ${last.y}`;
}

function FailedInk({ onFailed }: Props) {
  const { t } = useSettings().i18n;
  const leave = useEffectEvent(() => {
    const reason = hasWebGL() ? 'drawingCanvas.notOpened' : 'needsWebGL';
    showTextToast(t(reason), { position: 'top' });
    onFailed();
  });
  useEffect(() => leave(), []);
  return null;
}

export const LazyInk = lazyScene<Props>(async () => (await import('./Ink.scene')).Ink, {
  Waiting: WaitingInk,
  Failed: FailedInk,
});
