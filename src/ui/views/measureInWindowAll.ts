export type WindowRect = { x: number; y: number; width: number; height: number };

type Measured = {
  measureInWindow: (done: (x: number, y: number, width: number, height: number) => void) => void;
};

/** Where all of them are on the screen. A view that is gone never answers: callers wait no longer than they can. */
export function measureInWindowAll(views: readonly Measured[], done: (rects: WindowRect[]) => void): void {
  const rects = new Map<number, WindowRect>();
  for (const [at, view] of views.entries())
    view.measureInWindow((x, y, width, height) => {
      if (rects.has(at)) return;
      rects.set(at, { x, y, width, height });
      if (rects.size === views.length) done(views.flatMap((_, place) => rects.get(place) ?? []));
    });
}

/** The middle of something, seen from the upper left corner of what is around it. */
export const middleIn = (around: WindowRect, { x, y, width, height }: WindowRect) => ({
  x: x + width / 2 - around.x,
  y: y + height / 2 - around.y,
});
