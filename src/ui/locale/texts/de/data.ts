import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': 'Tagebuch',
  'textBox.font.basic': 'Schlicht',
  'textBox.font.handwritten': 'Handschrift',
  'textBox.font.round': 'Rund',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': 'Nur Text',
  'textBox.style.background': 'Karte',
  'textBox.style.outline': 'Umriss',
  'textBox.style.highlight': 'Textmarker',
};
