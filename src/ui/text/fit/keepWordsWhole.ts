import type { Language } from '@/ui/locale/language/languages';
import { MAY_BREAK, NO_BREAK } from './invisibleBreaks';

/**
 * Thai words that devices don't recognize. Thai has no spaces between words, so devices use a dictionary to find out
 * where a line may end. Without this list, they would break some of these words at each "|", and take the first letter
 * of the next word for a part of others. The list also contains phrases that should stay on one line.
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
  'ความ|รู้สึก',
  'หน้า|กระดาษ',
  'สิ่ง|ต่าง',
  'วัน|ไหน',
  'บาง|ส่วน',
  'สัก|บรรทัด',
  'เข้า|สู่|ระบบ',
  'ไม่|ว่า|อะไร',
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

const JAPANESE = '\\p{sc=Han}\\p{sc=Hiragana}\\p{sc=Katakana}ー';
const WITHIN_JAPANESE_PHRASE = new RegExp(
  `(?<=[${JAPANESE}])(?=[^\\s\\p{M}])|(?<=\\S)(?=[${JAPANESE}])`,
  'gu',
);
/**
 * Finds where Japanese lines may end: after punctuation and spaces, before brackets, and between a particle or an
 * ending and the next word. 分 and 色 usually belong to the word before them.
 */
const JAPANESE_PHRASE_END =
  /(?<=[\s、。！？：…])|(?=[（「])|(?<=[をにのはがとでもへや]|[ぁ-ん][ぁ-ん])(?<![おご])(?=[\p{sc=Han}\p{sc=Katakana}A-Za-z0-9])(?![ー分色])|(?<=を)(?=[ぁ-ん])|(?<=は)(?=まだ)/u;

/**
 * Adds invisible characters to a text, so that lines end between words or phrases. Browsers need them only in Thai, and
 * iPhones don't need them in Korean.
 */
export function keepWordsWhole(text: string, language: Language, platform: string): string {
  if (language === 'th')
    return text.replace(THAI_WORD, (word, before?: string, after?: string) =>
      [before && MAY_BREAK, joinedWords.get(word), after && MAY_BREAK].join(''),
    );
  if (language === 'ko' && platform === 'android') return text.replace(WITHIN_KOREAN_WORD, NO_BREAK);
  if (language === 'ja' && platform !== 'web')
    return text
      .split(JAPANESE_PHRASE_END)
      .map((phrase) => phrase.replace(WITHIN_JAPANESE_PHRASE, NO_BREAK))
      .join('');
  return text;
}
