/** Treasures whose texts have an older name than the treasure. */
const RENAMED: Readonly<Record<string, string>> = {
  'rocco:paper-clip-heart': 'heartClip',
  'tori:leaf': 'autumnLeaf',
  'poppy:petal': 'cherryPetal',
  'poppy:ribbon': 'ribbonScrap',
  'poppy:seed': 'sunflowerSeed',
  'maro:chestnut-burr': 'spikyChestnut',
};

/** How the keys of a treasure's texts begin; `.name`, `.phrase` and `.line` follow. */
export function treasureNameKey(treasure: string) {
  const [friend = '', slug = ''] = treasure.split(':');
  const name = RENAMED[treasure] ?? slug.replace(/-([a-z\d])/g, (_, letter: string) => letter.toUpperCase());
  return `gifts.treasures.${friend}.${name}` as const;
}
