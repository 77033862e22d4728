/** Papers and ribbons of a present; the first of each is chosen already. */
export const VILLAGE_GIFT_PAPERS = ['polka', 'kraft', 'mint', 'cloud', 'daisy'] as const;
export type VillageGiftPaper = (typeof VILLAGE_GIFT_PAPERS)[number];
export const VILLAGE_GIFT_RIBBONS = ['violet', 'red', 'gold', 'sky', 'dots', 'checks'] as const;
export type VillageGiftRibbon = (typeof VILLAGE_GIFT_RIBBONS)[number];

/** Answers to a present: one tap, no typing. */
export const VILLAGE_GIFT_REPLIES = ['love', 'wow', 'home', 'thanks'] as const;
export type VillageGiftReply = (typeof VILLAGE_GIFT_REPLIES)[number];

export const isVillageGiftReply = (value: unknown): value is VillageGiftReply =>
  VILLAGE_GIFT_REPLIES.some((reply) => reply === value);

/** Newer versions of the app may know more papers and ribbons than this one. */
export const paperOf = (id: string): VillageGiftPaper =>
  VILLAGE_GIFT_PAPERS.find((paper) => paper === id) ?? VILLAGE_GIFT_PAPERS[0];
export const ribbonOf = (id: string): VillageGiftRibbon =>
  VILLAGE_GIFT_RIBBONS.find((ribbon) => ribbon === id) ?? VILLAGE_GIFT_RIBBONS[0];
