export type WidgetTask = { name: string; action: 'added' | 'update' | 'resized' | 'click' | 'deleted' };

/** The app's widgets on the home screen. */
export type Widgets = {
  /** The names of those that stand there. */
  placed: () => Promise<string[]>;
  /** What runs, without any screen, when the home screen wants a widget drawn. */
  onTask: (handler: (task: WidgetTask) => Promise<void>) => void;
};
