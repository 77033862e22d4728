import { collectionTargets } from '@/stickers/owned/collection';

/** How full the book is once these stickers are in it, and how many of them count. */
export function progressOfBook(owned: readonly number[], shown: readonly number[]) {
  const targets = new Set(collectionTargets());
  const inBook = new Set([...owned, ...shown].filter((id) => targets.has(id)));
  return { owned: inBook.size, total: targets.size, gained: shown.filter((id) => targets.has(id)).length };
}
