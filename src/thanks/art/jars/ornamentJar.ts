import { RIG_TRANSFORM } from '../rig';
import { circle, ellipse, group, line, path, rect } from '../shapes';
import { pileAt } from './slips';
import type { ThanksJarArt } from './ThanksJarArt';

const BALL = { x: 187, y: 208, r: 88 };
const RIM = { stroke: '#D99A9E', strokeWidth: 4 };

/** The ball's outline is two arcs that meet 28° to either side of the top. The cap covers the upper one. */
const SPLIT = (28 * Math.PI) / 180;
const [left, right] = [-1, 1].map((side) => BALL.x + side * BALL.r * Math.sin(SPLIT));
const top = BALL.y - BALL.r * Math.cos(SPLIT);
const arc = `A${BALL.r} ${BALL.r} 0`;

const RIDGES = [166, 176, 187, 198, 208].map((x) => `M${x} 116V134`).join('');
const LOOPS = [
  'M187 128C170 112 146 116 150 130C154 142 174 138 187 128Z',
  'M187 128C204 112 228 116 224 130C220 142 200 138 187 128Z',
];

/** A glass ball with a gold cap and a red bow. */
export const ORNAMENT_ART: ThanksJarArt = {
  transform: RIG_TRANSFORM,
  notes: pileAt(130, 232, 0.84, 0.8),
  body: [
    ellipse(187, 296, 84, 11, { fill: '#E6DCCB', opacity: 0.6 }),
    circle(BALL.x, BALL.y, BALL.r, { fill: '#FFF6F4' }),
    path(`M${left} ${top}${arc} 0 1 ${right} ${top}`, RIM),
  ],
  lid: [
    group(
      { transform: 'translate(0 -4)' },
      path('M176 114C176 92 198 92 198 114', { stroke: '#C99A3E', strokeWidth: 4 }),
      rect([160, 112, 54, 26, 5], { fill: '#F2CE72', stroke: '#C99A3E', strokeWidth: 3 }),
      path(RIDGES, { stroke: '#D9AE52', strokeWidth: 2 }),
      path('M181 130L170 156M193 130L204 156', line('#E05B63', 6)),
      ...LOOPS.map((loop) => path(loop, { fill: '#E05B63', ...line('#B03E47', 2.5) })),
      circle(187, 128, 6, { fill: '#C9474F' }),
    ),
  ],
  glints: [
    path(`M${right} ${top}${arc} 1 1 ${left} ${top}`, RIM),
    group(
      { transform: 'translate(0 -4)' },
      path('M101 200C140 186 234 186 273 200', { ...line('#F0C9CB', 3), strokeDasharray: '2 8' }),
      path('M126 170C116 186 112 206 116 224', line('#FFFFFF', 9)),
      path('M250 160L253 167L260 170L253 173L250 180L247 173L240 170L247 167L250 160Z', {
        fill: '#FFF1C2',
        stroke: '#D9B66A',
        strokeWidth: 1.2,
      }),
    ),
  ],
};
