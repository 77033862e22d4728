import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': 'يومياتي',
  'textBox.font.basic': 'أساسي',
  'textBox.font.handwritten': 'بخط اليد',
  'textBox.font.round': 'مستدير',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': 'بلا خلفية',
  'textBox.style.background': 'بطاقة',
  'textBox.style.outline': 'حدود',
  'textBox.style.highlight': 'تظليل',
};
