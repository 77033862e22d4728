import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EDITOR_TEXT_BOTTOM_PAD } from '@/data/items/place/itemGeometry';
import type { PageItemRecord } from '@/data/items/types';
import { useItemsFollowText } from './useItemsFollowText';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('keeps a sticker next to its text when the text’s format changes, but not when the user writes', () => {
  let items: PageItemRecord = { a: { stickerObj: { id: 1 }, position: { x: 10, y: 100 }, scale: 1 } };
  const { current } = renderHook(() => useItemsFollowText((update) => (items = update(items)), 0)).result;
  const y = () => Object(items.a).position.y;
  const pad = EDITOR_TEXT_BOTTOM_PAD;
  current.onHeightChange(200 + pad);
  current.beforeFormatChange();
  current.onHeightChange(300 + pad);
  current.onHeightChange(400 + pad);
  vi.advanceTimersByTime(200);
  expect(y()).toBe(200);

  current.onHeightChange(500 + pad);
  vi.advanceTimersByTime(200);
  current.beforeFormatChange();
  vi.advanceTimersByTime(1100);
  current.onHeightChange(600 + pad);
  vi.advanceTimersByTime(200);
  expect(y()).toBe(200);
});
