import type { Family } from '../machine/entry.ts';

export const clips: Family = {
  'streak-popup/hop.webp': { size: [160, 160] },
  'streak-popup/dance.webp': { size: [160, 160] },
  'streak-popup/belly-pat.webp': { size: [160, 160] },
  'streak-popup/diary-hold.webp': { size: [160, 160] },
  'streak-popup/hanging-cool.webp': { size: [160, 160] },
  'streak-popup/heart-balloon.webp': { size: [160, 160] },
  'streak-popup/holding-heart.webp': { size: [160, 160] },
  'streak-popup/hug-rududi.webp': { size: [160, 160] },
  'streak-popup/lying-writing.webp': { size: [160, 160] },
  'streak-popup/waving-together.webp': { size: [160, 160] },
  'streak-popup/welcome-back-angel.webp': { size: [160, 160] },
  'streak-popup/writing-diary.webp': { size: [160, 160] },
  'streak/streak-save-hello-wave.webp': { size: [160, 160] },
  'nollo-magician.gif': { size: [156, 156] },
};
