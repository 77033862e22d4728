import { startJourney, type JourneyOptions } from '../journey.ts';

/** The page that shows every piece that screens are made of. */
export async function openKit(options?: JourneyOptions) {
  const app = await startJourney({ path: '/kit', ...options });
  await app.page.getByRole('heading', { name: 'Kit' }).waitFor();
  return app;
}
