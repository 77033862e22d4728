import { countOf, isFilledText, isRecord } from '@/data/store/json';
import { isVillagePrivacy, type VillagePrivacy } from '../rules/privacy';
import { sanitizeHouse, type VillageHouse } from './VillageHouse';

/** The user's own place in the village. */
export type VillageProfile = {
  id: string;
  /** Null until the house has a name. */
  name: string | null;
  /** Friends come by it, such as "7K2M-0QXR". */
  code: string;
  privacy: VillagePrivacy;
  /** The daily word of new hearts. */
  heartNews: boolean;
  likesTotal: number;
  showHearts: boolean;
  /** As others see it. Null while the door is closed, and until a device that holds the user's room has shown it. */
  house: VillageHouse | null;
};

export function sanitizeProfile(value: unknown): VillageProfile | null {
  if (!isRecord(value) || !isFilledText(value.id) || !isFilledText(value.code)) return null;
  return {
    id: value.id,
    name: isFilledText(value.name) ? value.name : null,
    code: value.code,
    privacy: isVillagePrivacy(value.privacy) ? value.privacy : 'everyone',
    heartNews: value.heartNews !== false,
    likesTotal: countOf(value.likesTotal),
    showHearts: value.showHearts !== false,
    house: sanitizeHouse(value.house),
  };
}

export const isVillageSetUp = (
  profile: VillageProfile | null,
): profile is VillageProfile & { name: string } => profile !== null && profile.name !== null;
