import type { ReactElement, ReactNode } from 'react';
import { ClipPath, Defs, G, LinearGradient, Path, Rect, Stop, type PathProps } from 'react-native-svg';
import { JAR_CORNER_RADIUS } from '../../core/jarSizes';

/** Where the card's top lies in most styles: lids and ears stand above it. */
export const OV = 8;
export const R = JAR_CORNER_RADIUS;

let count = 0;

/** A name that no other drawing on the screen has. */
export const uid = (prefix: string): string => `${prefix}-jar${(count += 1)}`;

export const url = (id: string): string => `url(#${id})`;

/** Of the whole box of what it paints. */
export type GradientStop = readonly [offset: number, colour: string, opacity?: number];

/** Runs down unless told otherwise. */
export function lin(stops: readonly GradientStop[], x2 = 0, y2 = 1): { fill: string; defs: ReactElement } {
  const id = uid('g');
  const defs = (
    <Defs key={id}>
      <LinearGradient id={id} x1={0} y1={0} x2={x2} y2={y2}>
        {stops.map(([offset, colour, opacity = 1]) => (
          <Stop key={offset} offset={offset} stopColor={colour} stopOpacity={opacity} />
        ))}
      </LinearGradient>
    </Defs>
  );
  return { fill: url(id), defs };
}

/** Nothing of it shows beyond the shape. */
export function clipTo(shape: ReactNode, elements: ReactNode): ReactElement {
  const id = uid('c');
  return (
    <G>
      <Defs>
        <ClipPath id={id}>{shape}</ClipPath>
      </Defs>
      <G clipPath={url(id)}>{elements}</G>
    </G>
  );
}

export function cardRect(width: number, height: number, top: number, fill: string, inset = 0): ReactElement {
  return (
    <Rect
      x={inset}
      y={top + inset}
      width={width - 2 * inset}
      height={height - 2 * inset}
      rx={R - inset}
      fill={fill}
    />
  );
}

/** Nothing of it shows beyond the card, whose top lies at `top`. */
export const clip = (elements: ReactNode, width: number, height: number, top: number): ReactElement =>
  clipTo(cardRect(width, height, top, '#000'), elements);

type Line = Omit<PathProps, 'd' | 'stroke' | 'strokeWidth'> & { d: string; colour: string; width: number };

/** A line with round ends. */
export const Line = ({ colour, width, ...path }: Line) => (
  <Path
    fill="none"
    stroke={colour}
    strokeWidth={width}
    strokeLinecap="round"
    strokeLinejoin="round"
    {...path}
  />
);

type Shape = { d: string; fill: string; line: string; width?: number };

/** A filled shape with its outline. */
export const Shape = ({ d, fill, line, width = 1.2 }: Shape) => (
  <Path d={d} fill={fill} stroke={line} strokeWidth={width} strokeLinejoin="round" />
);

type Placed = { x: number; y: number; turn?: number; scale?: number; children: ReactNode };

/** Drawn about (0, 0), and put where it belongs. */
export const Placed = ({ x, y, turn = 0, scale = 1, children }: Placed) => (
  <G transform={`translate(${x} ${y}) rotate(${turn}) scale(${scale})`}>{children}</G>
);
