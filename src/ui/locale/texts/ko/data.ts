import type { data as english } from '../en/data';
import type { Translation } from '../Texts';

export const data: Translation<typeof english> = {
  'defaultFolder.name': '내 일기장',
  'textBox.font.basic': '기본',
  'textBox.font.handwritten': '손글씨',
  'textBox.font.round': '둥근 글씨',
  'textBox.font.hiMelody': 'Hi Melody',
  'textBox.style.plain': '배경 없음',
  'textBox.style.background': '카드',
  'textBox.style.outline': '테두리',
  'textBox.style.highlight': '형광펜',
};
