import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { loadDieCutImages } from '@/stickers/art/diecut/dieCutImages';
import { flightPose, STICKER_FLIGHT } from './stickerFlight';
import { useSheetFlight } from './useSheetFlight';
import { useStickerBookSheet } from './useStickerBookSheet';

vi.mock('@/stickers/art/diecut/dieCutImages');
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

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

it('puts a sticker back even if no animation ever ends, and doesn’t lift it once its sheet is closed', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('requestAnimationFrame', () => 0);
  const calls: string[] = [];
  const openSheet = (images: Promise<[string]>) => {
    vi.mocked(loadDieCutImages).mockReturnValue(images);
    const origin = { x: 60, y: 250, size: 80, rotate: 5 };
    const onLift = () => calls.push('lift');
    const onLand = () => calls.push('land');
    const sheet = renderHook(
      (visible) => useSheetFlight({ visible, sticker: sticker(1), size: 200, origin, onLift, onLand }),
      { initialProps: true },
    );
    const { place, onPlaceLayout } = sheet.result.current;
    const measureInWindow = (done: (x: number, y: number) => void) => done(95, 450);
    place.current = Object.assign(document.createElement('div'), { measureInWindow }) as never;
    onPlaceLayout();
    return sheet;
  };
  const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

  const flying = openSheet(Promise.resolve(['border']));
  await wait(STICKER_FLIGHT.liftMs);
  expect(calls).toEqual(['lift']);
  flying.rerender(false);
  await wait(STICKER_FLIGHT.slotDeadlineMs);
  expect([calls, flying.result.current.isPresent]).toEqual([['lift', 'land'], false]);

  const images = Promise.withResolvers<[string]>();
  const waiting = openSheet(images.promise);
  waiting.rerender(false);
  images.resolve(['border']);
  await wait(0);
  expect([calls, waiting.result.current.isPresent]).toEqual([['lift', 'land'], false]);
});
