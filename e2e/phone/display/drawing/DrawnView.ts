import type { Point } from '../fingers.ts';
import type { TextLayout } from '../texts.ts';
import type { Box } from '../window.ts';

/** A view on the screen, with everything that is needed to draw it. */
export type DrawnView = {
  tag: number;
  name: string;
  /** Functions are left out. */
  props: Record<string, any>;
  box: Box;
  /** How far its content has been scrolled. */
  scrolled?: Point;
  /**
   * For texts only: their lines and the styles of their letters. `room` is the space inside the view's padding and
   * border.
   */
  words?: Pick<TextLayout, 'lines' | 'runs' | 'isTruncated'> & {
    room: Box;
    align: string;
    isCutOff: boolean;
  };
  children: DrawnView[];
};
