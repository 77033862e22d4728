import type { Family } from '../machine/entry.ts';

export const scenes: Family = {
  'loading.webp': { size: [228, 184] },
  'joyful-nollo.png': { size: [96, 96] },
  'nollo/nollo-full-body.png': { size: [84, 80] },
  'nollo/cat-face.webp': { size: [84, 60] },
  'nollo/empty-journals.webp': { size: [63, 63] },
  'nollo/empty-journals-dark.webp': { size: [63, 63] },
  'nollo/search.webp': { size: [120, 84] },
  'library/library-empty-nollo-head.webp': { size: [84, 84] },
  'share/image-export-mark-nollo.png': { size: [48, 48] },
  'widget/nollo-default.png': { size: [160, 160], density: 1 },
  'password-reset-fairy-cat.png': { size: [120, 120] },
};
