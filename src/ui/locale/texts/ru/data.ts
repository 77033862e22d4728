import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': 'Мой дневник',
  'textBox.font.basic': 'Обычный',
  'textBox.font.handwritten': 'Рукописный',
  'textBox.font.round': 'Округлый',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': 'Без фона',
  'textBox.style.background': 'Карточка',
  'textBox.style.outline': 'Контур',
  'textBox.style.highlight': 'Маркер',
};
