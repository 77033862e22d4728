import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': 'Mon journal',
  'textBox.font.basic': 'Simple',
  'textBox.font.handwritten': 'Manuscrite',
  'textBox.font.round': 'Ronde',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': 'Sans fond',
  'textBox.style.background': 'Carte',
  'textBox.style.outline': 'Contour',
  'textBox.style.highlight': 'Surligné',
};
