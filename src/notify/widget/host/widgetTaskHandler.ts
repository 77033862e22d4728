import type { WidgetTask } from '@/platform/widgets';
import { MOOD_WIDGET } from './widgetName';

/** Runs without the app's screens, for a home screen that wants the widget drawn. */
export async function widgetTaskHandler({ name, action, size, draw }: WidgetTask): Promise<void> {
  if (name !== MOOD_WIDGET || action === 'deleted') return;
  const [{ readWidgetSummary }, { prepareWidgetData }, { drawMoodWidget }] = await Promise.all([
    import('../data/readWidgetSummary'),
    import('../data/prepareWidgetData'),
    import('../layout/drawMoodWidget'),
  ]);
  const data = await readWidgetSummary()
    .then(prepareWidgetData)
    .catch((error: unknown) => {
      console.warn('[Widget] the diary can’t be read', error);
      return null;
    });
  // What stands there is better than an empty week.
  if (data || action !== 'update') draw(drawMoodWidget(data, size));
}
