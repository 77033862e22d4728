import { Circle, Path } from 'react-native-svg';
import { Line, Placed, Shape } from '../kit/drawing';
import { f1, f2, f3 } from '../kit/numbers';

const radians = (degrees: number) => (degrees * Math.PI) / 180;

export function starfish(
  x: number,
  y: number,
  size: number,
  turn: number,
  fill: string,
  outline: string,
  dots: string,
) {
  const point = (degrees: number, far: number) => {
    const angle = radians(turn - 90 + degrees);
    return [f1(x + far * Math.cos(angle)), f1(y + far * Math.sin(angle))] as const;
  };
  const points = Array.from({ length: 10 }, (_, at) => point(36 * at, at % 2 ? 0.48 * size : size).join(' '));
  const star = `M${points.join('L')}Z`;
  const round = { d: star, strokeLinejoin: 'round' } as const;
  return (
    <>
      <Path {...round} fill={fill} stroke={fill} strokeWidth={2.6} />
      <Path
        {...round}
        fill="none"
        stroke={outline}
        strokeWidth={1}
        transform={`translate(${x} ${y}) scale(1.08) translate(${-x} ${-y})`}
      />
      <Circle cx={f1(x)} cy={f1(y)} r={0.9} fill={dots} />
      {[0, 72, 144, 216, 288].map((degrees) => {
        const [cx, cy] = point(degrees, 0.55 * size);
        return <Circle key={degrees} cx={cx} cy={cy} r={0.8} fill={dots} />;
      })}
    </>
  );
}

export function shell(x: number, y: number, size: number, turn: number, fill: string, outline: string) {
  const k = size / 12;
  const ribs = [-40, -20, 0, 20, 40].map((degrees) => {
    const angle = radians(degrees);
    return `M0 4.6L${f2(6.2 * Math.sin(angle))} ${f2(4.6 - 9 * Math.cos(angle))}`;
  });
  return (
    <Placed x={f1(x)} y={f1(y)} turn={turn} scale={f3(k)}>
      <Shape d="M-6.2-1.2Q0-8.6 6.2-1.2L2 4.6H-2Z" fill={fill} line={outline} width={f2(0.9 / k)} />
      <Line d={ribs.join('')} colour={outline} width={f2(0.7 / k)} />
      <Shape d="M-2.6 4.4H2.6V6.2H-2.6Z" fill={fill} line={outline} width={f2(0.8 / k)} />
    </Placed>
  );
}
