import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': 'Mi diario',
  'textBox.font.basic': 'Básica',
  'textBox.font.handwritten': 'Manuscrita',
  'textBox.font.round': 'Redonda',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': 'Sin fondo',
  'textBox.style.background': 'Tarjeta',
  'textBox.style.outline': 'Contorno',
  'textBox.style.highlight': 'Resaltado',
};
