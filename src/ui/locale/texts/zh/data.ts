import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': '我的日记本',
  'textBox.font.basic': '基本',
  'textBox.font.handwritten': '手写',
  'textBox.font.round': '圆体',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': '无底色',
  'textBox.style.background': '卡片',
  'textBox.style.outline': '描边',
  'textBox.style.highlight': '荧光笔',
};
