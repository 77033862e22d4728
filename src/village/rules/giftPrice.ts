import type { VillageGiftChoice } from '../gifts/giftsRecord';

const FEE_SHARE = 0.1;
const LEAST_FEE = 5;

/** What wrapping and carrying costs: a tenth of the price, in steps of five. */
export const villageGiftFee = (price: number): number =>
  Math.max(LEAST_FEE, Math.round((price * FEE_SHARE) / LEAST_FEE) * LEAST_FEE);

/** Own pieces cost only the way; others are bought first. */
export const villageGiftCost = ({ source, price }: Pick<VillageGiftChoice, 'source' | 'price'>): number =>
  source === 'bag' ? villageGiftFee(price) : price + villageGiftFee(price);
