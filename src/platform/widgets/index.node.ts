import type { Widgets } from './types';

/** No widget host is connected. */
export const widgets: Widgets = {
  isAvailable: false,
  placed: async () => [],
  redraw: async () => undefined,
  onTask: () => undefined,
};
