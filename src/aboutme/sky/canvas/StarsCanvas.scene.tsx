import {
  Canvas,
  Circle,
  Group,
  Line,
  LinearGradient,
  Path,
  RadialGradient,
  Skia,
  vec,
} from '@shopify/react-native-skia';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Easing, useDerivedValue, useSharedValue, type SharedValue } from 'react-native-reanimated';
import { useSceneryClock } from '@/ui/motion/clocks/useSceneryClock';
import { to } from '@/ui/motion/steps';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import {
  ABOUT_ME_BREATH_MS,
  ABOUT_ME_STAR_PATH,
  aboutMeBloom,
  aboutMeBreath,
  aboutMeSparkle,
  aboutMeSparkleSpots,
  aboutMeStarFill,
  MOST_SPARKLES,
  STAR_FILL_RADIUS,
  STILL_BREATH,
} from '../../look/starLook';
import type { Rgb } from '../../record/rgb';
import type { Point } from '../layout/boxes';
import type { AboutMeCamera } from '../useAboutMeCamera';
import { useGliding } from './useGliding';

export type SkyStar = {
  readonly id: string;
  readonly text: string;
  readonly color: Rgb;
  /** How many stars it holds. */
  readonly inside: number;
};
export type SkyLink = { readonly a: string; readonly b: string };

export type StarsCanvasProps = {
  camera: Pick<AboutMeCamera, 'translateX' | 'translateY' | 'scale'>;
  stars: readonly SkyStar[];
  positions: ReadonlyMap<string, Point>;
  links: readonly SkyLink[];
  /** Stars inside a star are drawn larger. */
  size?: number;
  pickedId?: string | null;
};

/** Smooth enough for a breath, and a third of the work. */
const PICTURES_A_BREATH = 72;
const BORN_MS = 420;
const BORN_SCALE = 1.6;
const PICKED_SCALE = 1.3;
const LINK_MS = 500;
const CROWDED_LINKS = 24;
const THREAD = ['rgba(214,200,255,0.95)', 'rgba(167,146,255,0.6)', 'rgba(214,200,255,0.95)'];
const CROWDED_THREAD = ['rgba(214,200,255,0.6)', 'rgba(167,146,255,0.35)', 'rgba(214,200,255,0.6)'];
/** Its light, as wide lines: a blur of each would have to be drawn anew in every picture. */
const THREAD_LIGHT = [
  { width: 8, color: 'rgba(143,120,255,0.1)' },
  { width: 5.4, color: 'rgba(143,120,255,0.16)' },
  { width: 3, color: 'rgba(143,120,255,0.28)' },
];

const STAR = Skia.Path.MakeFromSVGString(ABOUT_ME_STAR_PATH) ?? Skia.Path.Make();
const MIDDLE = vec(0, 0);

// TODO: keep to the figures of a dragged sky of 200 stars and of one left alone.
/** The stars and what joins them. All breathe together, so that a whole sky needs only a few moving values. */
export function StarsCanvas({ camera, stars, positions, links, size = 1, pickedId }: StarsCanvasProps) {
  const { translateX, translateY, scale } = camera;
  const isStill = usePrefersReducedMotion();
  const lap = useSceneryClock(ABOUT_ME_BREATH_MS, { paused: isStill });
  const phase = useDerivedValue(() =>
    isStill ? STILL_BREATH : Math.round(lap.get() * PICTURES_A_BREATH) / PICTURES_A_BREATH,
  );
  const sky = useDerivedValue(() => [
    { translateX: translateX.get() },
    { translateY: translateY.get() },
    { scale: scale.get() },
  ]);
  const breaths = [useBreath(phase, 0), useBreath(phase, 0.5), useBreath(phase, 1)];
  const winks = [
    useWink(phase, 0),
    useWink(phase, 1),
    useWink(phase, 2),
    useWink(phase, 3),
    useWink(phase, 4),
  ];
  // What is there when the sky opens is nothing new.
  const [known] = useState(() => new Set([...stars.map(({ id }) => id), ...links.map(keyOf)]));
  return (
    <Canvas style={StyleSheet.absoluteFill} pointerEvents="none" testID="about-me-stars">
      <Group transform={sky}>
        {links.map((link) => {
          const [a, b] = [positions.get(link.a), positions.get(link.b)];
          return (
            a &&
            b && (
              <Thread
                key={keyOf(link)}
                a={a}
                b={b}
                isNew={!known.has(keyOf(link)) && !isStill}
                isCrowded={links.length > CROWDED_LINKS}
              />
            )
          );
        })}
        {stars.map((star) => {
          const at = positions.get(star.id);
          return (
            at && (
              <Star
                key={star.id}
                star={star}
                at={at}
                size={size}
                isNew={!known.has(star.id) && !isStill}
                isPicked={star.id === pickedId}
                breath={breaths[Math.ceil(Math.min(1, star.inside / 4) * 2)]}
                winks={winks}
              />
            )
          );
        })}
      </Group>
    </Canvas>
  );
}

const keyOf = ({ a, b }: SkyLink) => [a, b].toSorted().join('|');

type Breath = ReturnType<typeof useBreath>;
type Wink = ReturnType<typeof useWink>;

function useBreath(phase: SharedValue<number>, more: number) {
  return {
    radius: useDerivedValue(() => aboutMeBreath(phase.get(), more).radius),
    strength: useDerivedValue(() => aboutMeBreath(phase.get(), more).strength),
    swell: useDerivedValue(() => [{ scale: aboutMeBreath(phase.get(), more).scale }]),
  };
}

function useWink(phase: SharedValue<number>, index: number) {
  return {
    alpha: useDerivedValue(() => aboutMeSparkle(phase.get(), index).alpha),
    scale: useDerivedValue(() => [{ scale: aboutMeSparkle(phase.get(), index).scale }]),
  };
}

type StarProps = {
  star: SkyStar;
  at: Point;
  size: number;
  isNew: boolean;
  isPicked: boolean;
  breath: Breath | undefined;
  winks: readonly Wink[];
};

function Star({ star: { color, inside }, at, size, isNew, isPicked, breath, winks }: StarProps) {
  const place = useGliding(at);
  const isStill = usePrefersReducedMotion();
  const grown = useSharedValue(isNew ? BORN_SCALE : 1);
  useEffect(() => {
    const next = isPicked ? PICKED_SCALE : 1;
    if (grown.get() !== next) grown.set(isStill ? next : to(next, BORN_MS, Easing.out(Easing.back(1.4))));
  }, [grown, isPicked, isStill]);
  const transform = useDerivedValue(() => [
    { translateX: place.get().x },
    { translateY: place.get().y },
    { scale: size * grown.get() },
  ]);
  const fill = <RadialGradient c={vec(0, -0.8)} r={STAR_FILL_RADIUS} {...aboutMeStarFill(color)} />;
  return (
    <Group transform={transform}>
      <Circle c={MIDDLE} r={breath?.radius ?? 15} opacity={breath?.strength}>
        <RadialGradient c={MIDDLE} r={breath?.radius ?? 15} {...aboutMeBloom(color)} />
      </Circle>
      <Group transform={breath?.swell}>
        <Path path={STAR}>{fill}</Path>
      </Group>
      {aboutMeSparkleSpots(Math.min(inside, MOST_SPARKLES)).map(({ x, y }, index) => (
        <Group key={index} transform={[{ translateX: x }, { translateY: y }]}>
          <Group transform={winks[index]?.scale} opacity={winks[index]?.alpha}>
            <Path path={STAR}>{fill}</Path>
          </Group>
        </Group>
      ))}
    </Group>
  );
}

/** A new one grows from its first star to its second. */
function Thread({ a, b, isNew, isCrowded }: { a: Point; b: Point; isNew: boolean; isCrowded: boolean }) {
  const [from, end] = [useGliding(a), useGliding(b)];
  const growth = useSharedValue(isNew ? 0 : 1);
  useEffect(() => {
    if (growth.get() !== 1) growth.set(to(1, LINK_MS, Easing.out(Easing.quad)));
  }, [growth]);
  const reached = useDerivedValue(() => {
    const [{ x, y }, last, grown] = [from.get(), end.get(), growth.get()];
    return { x: x + (last.x - x) * grown, y: y + (last.y - y) * grown };
  });
  return (
    <>
      {THREAD_LIGHT.map(({ width, color }) => (
        <Line key={width} p1={from} p2={reached} color={color} strokeWidth={width} strokeCap="round" />
      ))}
      <Line p1={from} p2={reached} strokeWidth={1.1} strokeCap="round">
        <LinearGradient start={from} end={reached} colors={isCrowded ? CROWDED_THREAD : THREAD} />
      </Line>
    </>
  );
}
