import type { CareRecord, Counts } from '@/care/record/careRecord';
import { isToyKey, type ToyKey } from '@/care/play/toyKeys';
import { DISH_STAGES, type DishKey } from '@/room/catalogue/dishes.generated';

export const careBondCounts = ({ careDays, stats }: CareRecord) => ({
  careDays,
  meals: stats.meals,
  pets: stats.pets,
  plays: stats.plays,
  treasures: stats.gifts,
});

const isDishKey = (key: string): key is DishKey => Object.hasOwn(DISH_STAGES, key);

/** What the cat had most often; of two the one that it had first. TODO: the first star treasure. */
export const careBondFavourites = ({ stats }: CareRecord): { food: DishKey | null; toy: ToyKey | null } => ({
  food: mostOf(stats.food, isDishKey),
  toy: mostOf(stats.toy, isToyKey),
});

/** What no longer exists is passed over. */
function mostOf<Key extends string>(counts: Counts, isKnown: (key: string) => key is Key): Key | null {
  let [best, most]: [Key | null, number] = [null, 0];
  for (const [key, count] of Object.entries(counts))
    if (isKnown(key) && count > most) [best, most] = [key, count];
  return best;
}
