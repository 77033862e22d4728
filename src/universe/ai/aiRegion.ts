import { capture } from '@/app/analytics/capture';
import { createStore } from '@/app/runtime/store';

/** How the service turns away everybody who is in a region that it isn't offered in. */
export const REGION_UNSUPPORTED_STATUS = 451;

/** True from the first such refusal on, until the app starts again. */
export const aiRegionBlocked = createStore(false);

export function noticeRegionRefusal(route: string): void {
  if (aiRegionBlocked.get()) return;
  aiRegionBlocked.set(true);
  capture('ai_region_unsupported', { route });
}
