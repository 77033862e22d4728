import { expect, it } from 'vitest';
import { estimateWordCount } from './estimateWordCount';

it.each([
  ['', 0],
  [' … — !', 0],
  ['We had tea, didn’t we? — Yes: 2 cups!', 8],
  ['- one\n- “two”\u00a0three 🌊 ', 3],
  ['Мы шли вдоль реки', 4],
  ['مشينا على النهر', 3],
  ['川沿いを歩いた', 4],
  ['We met 田中さん there', 5],
  ['เราเดินเล่น', 2],
])('counts the words of "%s"', (text, words) => {
  expect(estimateWordCount(text)).toBe(words);
});
