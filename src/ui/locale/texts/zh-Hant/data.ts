import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': '我的日記本',
  'textBox.font.basic': '基本',
  'textBox.font.handwritten': '手寫',
  'textBox.font.round': '圓體',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': '無底色',
  'textBox.style.background': '卡片',
  'textBox.style.outline': '描邊',
  'textBox.style.highlight': '螢光筆',
};
