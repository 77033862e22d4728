'worklet';

/** Where care draws the scene: so many times as large, its upper left corner moved by so much. */
export type CareZoom = { scale: number; tx: number; ty: number };

/** The scene on its way from the room (0) to the cat (1). */
export function careSceneTransform(
  { scale, tx, ty }: CareZoom,
  progress: number,
  box: { width: number; height: number },
) {
  const now = 1 + progress * (scale - 1);
  return [
    { translateX: progress * tx + ((now - 1) * box.width) / 2 },
    { translateY: progress * ty + ((now - 1) * box.height) / 2 },
    { scale: now },
  ];
}
