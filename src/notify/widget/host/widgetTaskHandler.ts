import type { WidgetTask } from '@/platform/widgets';

// TODO: draw the widget that the home screen asks for.
export const widgetTaskHandler = async (_task: WidgetTask): Promise<void> => undefined;
