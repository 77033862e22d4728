export type Size = { width: number; height: number };

/** Returns the largest size at which the picture fits into the box. The image itself isn't changed. */
export function resizeImage(size: Size, box: Size): Size {
  const scale = Math.min(box.width / size.width, box.height / size.height);
  return { width: size.width * scale, height: size.height * scale };
}
