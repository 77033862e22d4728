import type { CareRecord, Counts } from '@/care/record/careRecord';
import { isToyKey, type ToyKey } from '@/care/play/toyKeys';
import { giftTreasure } from '@/gifts/catalogue/friends';
import { DISH_STAGES, type DishKey } from '@/room/catalogue/dishes.generated';

export const careBondCounts = ({ careDays, stats }: CareRecord) => ({
  careDays,
  meals: stats.meals,
  pets: stats.pets,
  plays: stats.plays,
  treasures: stats.gifts,
});

const isDishKey = (key: string): key is DishKey => Object.hasOwn(DISH_STAGES, key);

type Favourites = { food: DishKey | null; toy: ToyKey | null; star: string | null };

/** What the cat had most often, of two the one that it had first; and the first star that it was given. */
export const careBondFavourites = ({ stats, firstStar }: CareRecord): Favourites => ({
  food: mostOf(stats.food, isDishKey),
  toy: mostOf(stats.toy, isToyKey),
  star: giftTreasure(firstStar ?? '')?.id ?? null,
});

/** What no longer exists is passed over. */
function mostOf<Key extends string>(counts: Counts, isKnown: (key: string) => key is Key): Key | null {
  let [best, most]: [Key | null, number] = [null, 0];
  for (const [key, count] of Object.entries(counts))
    if (isKnown(key) && count > most) [best, most] = [key, count];
  return best;
}
