import type { Family } from '../machine/entry.ts';
import { headPicture, headView } from '../model/cat.ts';
import { moods, type Mood } from '../model/face.ts';

export const moodFaces: Family = Object.fromEntries(
  (Object.keys(moods) as Mood[]).map((mood) => [
    `mood/faces/${mood}.webp`,
    { size: [64, 64], view: headView, draw: () => headPicture(mood) },
  ]),
);
