import type { FriendId } from '@/gifts/catalogue/friends';
import { lazyScene } from '@/platform/canvas';
import { prepareCanvas } from '@/platform/canvas/prepareCanvas';

export const LazyCutsceneCanvas = lazyScene(
  async () => (await import('./GiftCutsceneCanvas.scene')).GiftCutsceneCanvas,
);

/** Fetches all that a friend's visit is drawn with, so that nothing is waited for once it has begun. */
export async function prepareCutscene(friend: FriendId): Promise<void> {
  await prepareCanvas();
  const [{ loadCutsceneSheets }] = await Promise.all([
    import('./cutsceneSheets.scene'),
    import('./GiftCutsceneCanvas.scene'),
  ]);
  await loadCutsceneSheets(friend);
}
