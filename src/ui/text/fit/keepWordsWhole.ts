import { Platform } from 'react-native';
import type { Language } from '@/ui/locale/language/languages';
import { MAY_BREAK, NO_BREAK } from './invisibleBreaks';

/**
 * Thai has no spaces between words, so devices look the words up to find out where a line may end. Their dictionary lacks
 * some of these, and breaks them at each "|". To others, it adds a letter of the next word.
 */
const THAI_WORDS = [
  'นอลโล',
  'สติ|ก|เกอร์',
  'ค|รี|เอ|เตอร์',
  'โซ|เชีย|ล|มีเดีย',
  'ซี|ซัน',
  'วิด|เจ็ต',
  'ได|คัต',
  'วิ|ดี|โอ',
  'เปีย|โน',
  'ลาย|นิ้ว|มือ',
  'คำ|ตอบ',
  'คำ|ถาม',
  'โคม|ไฟ',
  'แท็บ',
  'กระดาษ',
  'กระดิก',
  'กลับ',
  'กล่อง',
  'กอด',
  'ตลอด',
  'บอก',
  'สร้าง',
  'หรือ',
  'เหมือน',
];

const joinedWords = new Map(
  THAI_WORDS.map((word) => [word.replaceAll('|', ''), word.replaceAll('|', NO_BREAK)]),
);
const THAI_WORD = new RegExp(
  `(?<=([\u0E01-\u0E4E])?)(?:${[...joinedWords.keys()].join('|')})(?=([\u0E01-\u0E45])?)`,
  'g',
);

const WITHIN_KOREAN_WORD = /(?<=\S)(?=[가-힣])|(?<=[가-힣])(?=\S)/g;

/**
 * Adds invisible characters to Thai and Korean texts, so that lines don't end within words. In Korean, only Android
 * needs them.
 */
export function keepWordsWhole(text: string, language: Language): string {
  if (language === 'th')
    return text.replace(THAI_WORD, (word, before?: string, after?: string) =>
      [before && MAY_BREAK, joinedWords.get(word), after && MAY_BREAK].join(''),
    );
  return language === 'ko' && Platform.OS === 'android' ? text.replace(WITHIN_KOREAN_WORD, NO_BREAK) : text;
}
