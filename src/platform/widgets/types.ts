import type { ImageSourcePropType } from 'react-native';

/** In the units of the home screen; 0 when it doesn't tell. */
export type WidgetSize = { width: number; height: number };

export type PlacedWidget = WidgetSize & { id: string };

/** What home screens can draw: boxes, lines of text and pictures. */
export type WidgetDrawing =
  | { kind: 'row' | 'column' | 'overlap'; style: WidgetBoxStyle; children: WidgetDrawing[] }
  | {
      kind: 'text';
      text: string;
      style: { fontSize: number; color: string; fontFamily?: string; isBold?: boolean };
    }
  | { kind: 'picture'; source: ImageSourcePropType; size: number };

export type WidgetBoxStyle = {
  /** "all" of what the parent has. */
  width?: number | 'all';
  height?: number | 'all';
  /** Takes the room that is left. */
  grows?: boolean;
  /** Along the box, and across it. */
  along?: 'start' | 'center' | 'end' | 'space-between';
  across?: 'start' | 'center';
  backgroundColor?: string;
  radius?: number;
  border?: { width: number; color: string };
  padding?: { top?: number; bottom?: number; side?: number };
  margin?: { top?: number; side?: number };
};

/** One for each theme of the system. */
export type WidgetDrawings = { light: WidgetDrawing; dark: WidgetDrawing };

export type WidgetTask = {
  name: string;
  action: 'added' | 'update' | 'resized' | 'click' | 'deleted';
  size: WidgetSize;
  /** A press on the drawing opens the app. */
  draw: (drawings: WidgetDrawings) => void;
};

/** The app's widgets on the home screen. */
export type Widgets = {
  /** Whether there can be any. */
  isAvailable: boolean;
  /** Those of a name that stand there. */
  placed: (name: string) => Promise<PlacedWidget[]>;
  /** Draws all of them anew. */
  redraw: (name: string, draw: (size: WidgetSize) => WidgetDrawings) => Promise<void>;
  /** What runs, without any screen, when the home screen wants a widget drawn. */
  onTask: (handler: (task: WidgetTask) => Promise<void>) => void;
};
