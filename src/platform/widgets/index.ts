import type { Widgets } from './types';

export type { WidgetTask, Widgets } from './types';

/** No widget host is connected. */
export const widgets: Widgets = { placed: async () => [], onTask: () => undefined };
