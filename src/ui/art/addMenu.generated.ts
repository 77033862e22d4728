// Written by `npm run art`.
import { picture } from './picture';

export const addMenuArt = {
  'journal/add-menu/photo': picture(71, 73, () => require('../../../assets/journal/add-menu/photo.webp')),
  'journal/add-menu/custom-sticker': picture(75, 61, () => require('../../../assets/journal/add-menu/custom-sticker.webp')),
  'journal/add-menu/drawing': picture(72, 64, () => require('../../../assets/journal/add-menu/drawing.webp')),
  'journal/add-menu/voice-note': picture(39, 48, () => require('../../../assets/journal/add-menu/voice-note.webp')),
  'journal/add-menu/voice-note-dark': picture(43, 52, () => require('../../../assets/journal/add-menu/voice-note-dark.webp')),
  'journal/add-menu/sticky-note': picture(66, 66, () => require('../../../assets/journal/add-menu/sticky-note.webp')),
  'journal/add-menu/text': picture(70, 55, () => require('../../../assets/journal/add-menu/text.webp')),
  'journal/add-menu/frame': picture(47, 60, () => require('../../../assets/journal/add-menu/frame.webp')),
};
