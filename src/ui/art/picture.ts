import type { ImageSourcePropType } from 'react-native';

/** A built-in picture with its size in points. Its file is only resolved when `source` is read. */
export type Picture = { width: number; height: number; readonly source: ImageSourcePropType };

export function picture(width: number, height: number, load: () => ImageSourcePropType): Picture;
export function picture<More extends object>(
  width: number,
  height: number,
  load: () => ImageSourcePropType,
  more: More,
): Picture & More;
export function picture(
  width: number,
  height: number,
  load: () => ImageSourcePropType,
  more?: object,
): Picture {
  return {
    width,
    height,
    get source() {
      return load();
    },
    ...more,
  };
}
