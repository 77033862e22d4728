/** Gives a drawing's pictures another file and revision; the number of pictures comes back. */
export function renameDrawing(
  root: ParentNode,
  from: string,
  to: string,
  uri?: string,
  rev?: string,
): number {
  if (!from || !to) return 0;
  const images = Array.from(root.querySelectorAll('img')).filter(
    (image) => image.getAttribute('data-filename') === from,
  );
  for (const image of images) {
    image.setAttribute('data-filename', to);
    if (uri) image.setAttribute('data-uri', uri);
    if (rev) image.setAttribute('data-rev', rev);
  }
  return images.length;
}
