/** Groups that may look into the house, from all to nobody. */
export const VILLAGE_PRIVACIES = ['everyone', 'friends', 'only_me'] as const;
export type VillagePrivacy = (typeof VILLAGE_PRIVACIES)[number];

export const isVillagePrivacy = (value: unknown): value is VillagePrivacy =>
  VILLAGE_PRIVACIES.some((privacy) => privacy === value);

/** Looking into other houses takes opening one's own as far. */
export const privacyLetsLook = (privacy: VillagePrivacy, need: 'friends' | 'everyone'): boolean =>
  need === 'everyone' ? privacy === 'everyone' : privacy !== 'only_me';
