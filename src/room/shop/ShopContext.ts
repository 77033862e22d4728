import { createContext, use } from 'react';
import type { RoomShop } from './useRoomShop';

export const ShopContext = createContext<RoomShop | null>(null);

export function useShop(): RoomShop {
  const shop = use(ShopContext);
  if (!shop) throw new Error('This stands in the shop only');
  return shop;
}
