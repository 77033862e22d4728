import { expect, it } from 'vitest';
import type { Language } from '@/ui/locale/language/languages';
import { MAY_BREAK, NO_BREAK } from './invisibleBreaks';
import { keepWordsWhole } from './keepWordsWhole';

it.each<[Language, string, string]>([
  ['th', 'สมุดสติกเกอร์จากนอลโลกำลัง', 'สมุด|สติ-ก-เกอร์|จาก|นอลโล|กำลัง'],
  ['ko', '일기 5개를 🐱 쓰기', '일-기 5-개-를 🐱 쓰-기'],
  ['ja', '新しいシールが5枚！ 友だちの名前', '新-し-いシ-ー-ル-が5-枚-！ 友-だ-ち-の名-前'],
  ['ja', 'お楽しみの箱を「部屋」へ', 'お-楽-し-み-の箱-を「-部-屋-」-へ'],
  ['ja', 'すみれ色の山をみる', 'す-み-れ-色-の山-をみ-る'],
  ['en', 'Hello 시', 'Hello 시'],
])('marks in %s where lines may end: %s', (language, text, marked) => {
  expect(keepWordsWhole(text, language, 'android')).toBe(
    marked.replaceAll('-', NO_BREAK).replaceAll('|', MAY_BREAK),
  );
});
