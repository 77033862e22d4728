import type { Family } from '../machine/entry.ts';

const sticker = { size: [120, 120] } satisfies Family[string];

const cats = [
  'cat-soso.webp',
  'cat-happy.webp',
  'cat-rage.webp',
  'cat-sad.webp',
  'cat-stupid.png',
  'cat-fever.webp',
  'cat-cheerup.webp',
  'cat-proud.webp',
  'cat-eating.webp',
  'cat-worry.webp',
  'cat-inlove.webp',
  'cat-tired.png',
  'cat-melji.webp',
];

export const moods: Family = Object.fromEntries(cats.map((file) => [`mood/${file}`, sticker]));
