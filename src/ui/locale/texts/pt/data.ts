import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': 'Meu diário',
  'textBox.font.basic': 'Básica',
  'textBox.font.handwritten': 'Manuscrita',
  'textBox.font.round': 'Redonda',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': 'Sem fundo',
  'textBox.style.background': 'Cartão',
  'textBox.style.outline': 'Contorno',
  'textBox.style.highlight': 'Marca-texto',
};
