/** A view as React Native's renderer describes it. */
export type ViewNode = {
  tag: number;
  name: string;
  props: Record<string, any>;
  /** React's object for the view, to which events are sent. */
  handle: any;
  children: ViewNode[];
};
