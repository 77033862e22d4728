import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { flightPose } from './stickerFlight';
import { useStickerBookSheet } from './useStickerBookSheet';

const sticker = (id: number) => ({ id, fileName: '' });

it('starts a flight at the sticker’s position in the book, and ends it at the one in the sheet', () => {
  const flight = {
    origin: { x: 60, y: 250, size: 80, rotate: 5 },
    rest: { x: 95, y: 450 },
    size: 200,
    sheetY: 30,
    lift: 0,
    squash: 0,
  };
  // In the sheet, the sticker's center is at (195, 580); in the book, at (100, 290). This is the difference.
  expect(flightPose({ ...flight, progress: 0 })).toEqual({
    translateX: -95,
    translateY: -290,
    rotate: 5,
    scaleX: 0.4,
    scaleY: 0.4,
  });
  const landed = flightPose({ ...flight, progress: 1, lift: 1, squash: 1 });
  expect([landed.translateX, landed.translateY, landed.rotate].map(Math.abs)).toEqual([0, 0, 0]);
  expect([landed.scaleX, landed.scaleY].map((scale) => scale.toFixed(4))).toEqual(['1.1448', '0.9540']);
});

it('doesn’t open a second sticker before the first one has closed', () => {
  const { result } = renderHook(useStickerBookSheet);
  act(() => result.current.open(sticker(1)));
  act(() => result.current.onLift());
  expect(result.current.lift.get()).toBe(1);
  act(() => result.current.close());
  act(() => result.current.open(sticker(2)));
  expect([result.current.shown?.id, result.current.visible]).toEqual([1, false]);

  act(() => result.current.onHidden());
  expect([result.current.shown, result.current.lift.get()]).toEqual([null, null]);
  act(() => result.current.open(sticker(2)));
  expect(result.current.shown?.id).toBe(2);
});
