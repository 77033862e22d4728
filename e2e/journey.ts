import { expect, onTestFinished } from 'vitest';
import { openApp, type AppOptions } from './openApp.ts';

/** Opens the app for the running test, which fails if anything goes wrong in the page unnoticed. */
export async function startJourney(options?: AppOptions) {
  const app = await openApp(options);
  onTestFinished(async ({ task }) => {
    if (task.result?.state === 'fail') await app.picture(`failed: ${task.name}`).catch(() => undefined);
    await app.close();
    expect(app.faults).toEqual([]);
  });
  return app;
}
