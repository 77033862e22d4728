import type { ImageSourcePropType } from 'react-native';

/** A built-in picture, its size in points. The file is asked for only when `source` is read. */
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
