import type { Family } from '../machine/entry.ts';

export const addMenu: Family = {
  'journal/add-menu/photo.webp': { size: [71, 73] },
  'journal/add-menu/custom-sticker.webp': { size: [75, 61] },
  'journal/add-menu/drawing.webp': { size: [72, 64] },
  'journal/add-menu/voice-note.webp': { size: [39, 48] },
  'journal/add-menu/voice-note-dark.webp': { size: [43, 52] },
  'journal/add-menu/sticky-note.webp': { size: [66, 66] },
  'journal/add-menu/text.webp': { size: [70, 55] },
  'journal/add-menu/frame.webp': { size: [47, 60] },
};
