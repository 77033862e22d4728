import type { Drawings } from '../../machine/entry.ts';
import {
  alive,
  animal,
  book,
  box,
  colour as c,
  group,
  ink,
  line,
  path,
  picture,
  place,
  rod,
  sky,
  solid,
} from '../../model/pieces.ts';
import {
  almostInOrder,
  copyCats,
  hamsterWheel,
  interviewBee,
  labExplosion,
  nightShift,
  pandaPresentation,
  slothOnFriday,
} from './deskDays/colleagues.ts';
import {
  cleanWhiteboard,
  deadlineHourglass,
  endlessMeeting,
  officeChairSpin,
  payday,
  tooManyTabs,
} from './deskDays/office.ts';
import {
  appleForTeacher,
  calculatorPanic,
  examBrain,
  graduationCap,
  lunchBox,
  schoolBag,
} from './deskDays/school.ts';
import {
  bigIdea,
  loudStapler,
  paperClipChain,
  paperMountain,
  rolledDiploma,
  sharpPencil,
  stickyReminder,
  tiredEraser,
} from './deskDays/stationery.ts';

const laptopStare = () =>
  group([
    alive(solid(box(-48, -78, 96, 70, 9), c.slate, [path(box(-41, -71, 82, 56, 5), { fill: c.sky })]), {
      mood: { eyes: 'half', mouth: 'flat', cheeks: false },
      at: { x: 0, y: -45, scale: 0.92 },
    }),
    solid('M-50-13H50L60-3C62 1 60 4 56 4H-56C-60 4-62 1-60-3Z', c.mist, [
      line('M-42-7H42M-46-2H46', c.slate, 1.2),
    ]),
  ]);

const studyTurtle = () =>
  animal('turtle', {
    mood: { mouth: 'slant', brows: 'raised' },
    prop: group([
      place(book('lying', { fill: c.blue }), { x: 1, scale: 0.86 }),
      place(book('lying', { fill: c.gold }), { x: -3, y: -17, scale: 0.74, turn: -3 }),
      place(book('lying', { fill: c.rose }), { x: 4, y: -32, scale: 0.66, turn: 5 }),
      rod('M22 10C30-14 26-40 16-48M-24 10C-34-14-28-40-18-48', c.wood, 3),
    ]),
  });

const paperPlaneEscape = () =>
  group([
    solid(box(-88, -130, 92, 116, 8), c.wood, [
      path(box(-79, -121, 74, 98, 4), { fill: c.sky, stroke: ink }),
    ]),
    group([place(sky.cloud(), { x: -44, y: -84, scale: 0.5 })], { clip: box(-79, -121, 74, 98, 4) }),
    solid(box(-96, -22, 108, 13, 5), c.wood),
    place(
      [
        solid('M-60 4L84-22L-10 34Z', c.mist),
        place(picture({ pose: 'sit', paws: 'up', expression: 'happy', outfit: [] }), {
          x: -2,
          y: 4,
          scale: 0.84,
          turn: 3,
        }),
        solid('M-74-2L84-22L-34 18Z', c.milk),
        solid('M-34 18L84-22L-22 40Z', c.lilac),
      ],
      { x: 20, y: -38, turn: -7 },
    ),
  ]);

/** School, studies, work and the way out. In gold, blue, slate and cream. */
export const drawings: Drawings = {
  223: sharpPencil,
  224: tiredEraser,
  225: laptopStare,
  227: tooManyTabs,
  228: stickyReminder,
  229: paperMountain,
  230: deadlineHourglass,
  231: examBrain,
  232: calculatorPanic,
  233: schoolBag,
  234: appleForTeacher,
  235: lunchBox,
  236: graduationCap,
  237: rolledDiploma,
  238: cleanWhiteboard,
  239: endlessMeeting,
  241: officeChairSpin,
  242: loudStapler,
  243: paperClipChain,
  244: bigIdea,
  245: payday,
  246: interviewBee,
  247: studyTurtle,
  248: almostInOrder,
  250: copyCats,
  251: hamsterWheel,
  252: pandaPresentation,
  253: slothOnFriday,
  254: labExplosion,
  255: nightShift,
  256: paperPlaneEscape,
};
