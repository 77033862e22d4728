import { createAnimatedComponent, useAnimatedProps } from 'react-native-reanimated';
import { Path } from 'react-native-svg';
import type { Point } from '@/data/items/types';
import { Svg } from '@/ui/art/Svg';
import { penColor } from '../pens';
import type { InkProps } from './Ink.scene';

const AnimatedPath = createAnimatedComponent(Path);
const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/**
 * Shows the strokes until Skia has drawn them, so that the user can draw from the first moment. It ignores touches:
 * Safari sends a touch only to the element on which it began, even if that has been removed since.
 */
export function SvgInk({ size, strokes, line, color, width }: InkProps) {
  const animatedProps = useAnimatedProps(() => ({ d: svgPath(line.get()) }));
  return (
    <Svg width={size.width} height={size.height} pointerEvents="none" style={{ position: 'absolute' }}>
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
