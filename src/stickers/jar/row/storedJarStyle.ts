import { createStore } from '@/app/runtime/store';
import { stickerSettings } from '@/stickers/store/stickerSettings';

type Choice = {
  isRead: boolean;
  /** The style's art is there, too. */
  ready: boolean;
  storedId: string | null;
};

export const jarStyleChoice = createStore<Choice>({ isRead: false, ready: false, storedId: null });

/** Enough to keep the jar's place free. */
export async function readJarStyle(): Promise<void> {
  if (jarStyleChoice.get().isRead) return;
  const storedId = await stickerSettings.getStickerJarStyleAsync();
  // What was chosen meanwhile stands.
  jarStyleChoice.set((now) => (now.isRead ? now : { ...now, isRead: true, storedId }));
}
