export type DieCutImages = readonly [border: string];

type Caps = { entries: number; characters: number };

/** Drops what was not used for the longest time; the newest entry always stays. */
export function createImageCache(caps: Caps) {
  const kept = new Map<string, DieCutImages>();
  let characters = 0;

  const drop = (key: string) => {
    characters -= kept.get(key)?.[0].length ?? 0;
    kept.delete(key);
  };

  return {
    /** Counts as a use. */
    get(key: string): DieCutImages | null {
      const images = kept.get(key);
      if (!images) return null;
      kept.delete(key);
      kept.set(key, images);
      return images;
    },
    set(key: string, images: DieCutImages) {
      drop(key);
      kept.set(key, images);
      characters += images[0].length;
      for (const oldest of kept.keys()) {
        const isFull = kept.size > caps.entries || characters > caps.characters;
        if (!isFull || oldest === key) return;
        drop(oldest);
      }
    },
    clear() {
      kept.clear();
      characters = 0;
    },
  };
}
