import { expect, it } from 'vitest';
import { sheetDialogBox } from './dialogBox';

it('centers a dialog, and keeps it inside the window', () => {
  const window = { width: 1200, height: 800 };
  expect(sheetDialogBox(window)).toEqual({ x: 340, y: 32, width: 520, height: 736 });
  expect(sheetDialogBox(window, 400)).toMatchObject({ y: 200, height: 400 });
  expect(sheetDialogBox({ width: 50, height: 50 })).toMatchObject({ width: 0, height: 0 });
});
