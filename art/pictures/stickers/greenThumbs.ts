import type { Drawings } from '../../machine/entry.ts';
import {
  alive,
  animal,
  colour as c,
  group,
  ink,
  joined,
  line,
  oval,
  path,
  place,
  rod,
  sign,
  solid,
  tube,
} from '../../model/pieces.ts';
import * as flowers from './greenThumbs/flowers.ts';
import * as green from './greenThumbs/green.ts';
import * as harvest from './greenThumbs/harvest.ts';
import * as neighbours from './greenThumbs/neighbours.ts';
import * as pots from './greenThumbs/pots.ts';

const wateringCan = () =>
  place(
    [
      path('M30-50C66-66 72-12 36-12', { stroke: ink, width: 12 }),
      path('M30-50C66-66 72-12 36-12', { stroke: c.blue, width: 8 }),
      joined([
        {
          outline: tube(
            [
              [-26, -16],
              [-50, -40],
              [-66, -56],
            ],
            [18, 13, 11],
          ),
          fill: c.sky,
        },
      ]),
      place(solid('M-7 9L-13-9C-6-14 6-14 13-9L7 9Z', c.blue), { x: -70, y: -60, turn: -46 }),
      alive(solid('M-32-58H32L40-6C40-2 38 0 34 0H-34C-38 0-40-2-40-6Z', c.sky), { mood: 'content' }),
      solid(oval(0, -58, 33, 6), c.blue),
      ...[
        [-83, -60],
        [-92, -48],
        [-98, -34],
        [-77, -74],
        [-94, -70],
      ].map(([x, y], i) => place(sign('drops'), { x, y, scale: i % 2 ? 0.8 : 0.95, turn: 22 })),
    ],
    { turn: -14 },
  );

const busyBee = () => {
  const bucket = (x: number) =>
    group([
      rod(`M${x - 10}-14C${x - 8}-34 ${x + 8}-34 ${x + 10}-14`, c.slate, 2),
      solid(oval(x, -15, 12, 7), c.gold),
      solid(`M${x - 13}-15H${x + 13}L${x + 10} 6H${x - 10}Z`, c.rose),
    ]);
  return group([
    line('M52-66C78-64 84-92 64-94C48-94 54-74 74-78', c.gold, 2.4),
    bucket(-47),
    bucket(47),
    animal('bee', { mood: 'happy', arms: 'out' }),
  ]);
};

/** Pots, beds and what crawls in them. In leaf, mint, rose and cream. */
export const drawings: Drawings = {
  302001: pots.firstSprout,
  302002: pots.seedPacket,
  302003: wateringCan,
  302004: pots.happyMonstera,
  302005: pots.stringOfPearls,
  302006: pots.sleepySnakePlant,
  302007: pots.roundCactus,
  302008: flowers.redTulip,
  302009: flowers.daisyChain,
  302010: flowers.lavenderBunch,
  302011: flowers.dandelionWish,
  302012: flowers.fourLeafClover,
  302013: flowers.snowdrops,
  302014: flowers.cherryBlossom,
  302015: pots.pottedBasil,
  302016: harvest.tomatoTrio,
  302017: harvest.gardenGloves,
  302018: harvest.gardenTrowel,
  302019: harvest.peaPod,
  302020: harvest.strawberryPatch,
  302021: busyBee,
  302022: neighbours.ladybugPicnic,
  302023: neighbours.caterpillarDreams,
  302024: neighbours.butterflyBush,
  302025: neighbours.wormWithHat,
  302026: neighbours.birdBath,
  302027: neighbours.plantHospital,
  302028: neighbours.gnomeOnBreak,
  302029: green.greenhouse,
  302030: green.flowerCrown,
  302031: green.beanstalkNap,
};
