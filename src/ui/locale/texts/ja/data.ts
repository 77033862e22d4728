import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': '日記帳',
  'textBox.font.basic': '標準',
  'textBox.font.handwritten': '手書き',
  'textBox.font.round': 'まる文字',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': '文字だけ',
  'textBox.style.background': 'カード',
  'textBox.style.outline': 'ふちどり',
  'textBox.style.highlight': 'マーカー',
};
