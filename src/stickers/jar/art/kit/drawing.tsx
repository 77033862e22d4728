import type { ReactElement, ReactNode } from 'react';
import { ClipPath, Defs, G, LinearGradient, Path, Rect, Stop, type PathProps } from 'react-native-svg';
import { R } from './card';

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

/** Cuts elements off at the edge of a shape. */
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

/** Only its upper corners are round. */
export const topRound = (x0: number, top: number, x1: number, bottom: number, r: number): string =>
  `M${x0} ${bottom}V${top + r}Q${x0} ${top} ${x0 + r} ${top}H${x1 - r}Q${x1} ${top} ${x1} ${top + r}V${bottom}Z`;

type Length = number | string;

type Line = Omit<PathProps, 'd' | 'stroke' | 'strokeWidth'> & {
  d: string;
  colour: string;
  width: number | string;
};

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

type Shape = Omit<PathProps, 'd' | 'stroke' | 'strokeWidth'> & {
  d: string;
  line: string;
  width?: number | string;
};

/** A filled shape with its outline. */
export const Shape = ({ line, width = 1.2, ...path }: Shape) => (
  <Path stroke={line} strokeWidth={width} strokeLinejoin="round" {...path} />
);

type Placed = { x: Length; y: Length; turn?: number; scale?: Length; children: ReactNode };

/** Drawn about (0, 0), and put where it belongs. */
export const Placed = ({ x, y, turn = 0, scale = 1, children }: Placed) => (
  <G transform={`translate(${x} ${y}) rotate(${turn}) scale(${scale})`}>{children}</G>
);
