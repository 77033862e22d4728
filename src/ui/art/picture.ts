import type { BuiltInFile } from '@/platform/assets';

/** A built-in file that image views can show. */
export type PictureSource = Exclude<BuiltInFile, string>;

/** A built-in picture with its size in points. Its file is only resolved when `source` is read. */
export type Picture = { width: number; height: number; readonly source: PictureSource };

export function picture(width: number, height: number, load: () => PictureSource): Picture;
export function picture<More extends object>(
  width: number,
  height: number,
  load: () => PictureSource,
  more: More,
): Picture & More;
export function picture(width: number, height: number, load: () => PictureSource, more?: object): Picture {
  return {
    width,
    height,
    get source() {
      return load();
    },
    ...more,
  };
}
