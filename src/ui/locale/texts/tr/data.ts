import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': 'Günlüğüm',
  'textBox.font.basic': 'Sade',
  'textBox.font.handwritten': 'El yazısı',
  'textBox.font.round': 'Yuvarlak',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': 'Zeminsiz',
  'textBox.style.background': 'Kart',
  'textBox.style.outline': 'Kenarlı',
  'textBox.style.highlight': 'Fosforlu',
};
