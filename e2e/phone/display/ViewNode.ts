/** A view as React Native's renderer describes it. */
export type ViewNode = {
  tag: number;
  name: string;
  props: Record<string, any>;
  handle: any;
  children: ViewNode[];
};
