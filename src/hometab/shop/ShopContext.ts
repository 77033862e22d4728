import { createContext, use } from 'react';
import type { RoomShop } from './useRoomShop';

export const ShopContext = createContext<RoomShop | null>(null);

export function useShop(): RoomShop {
  const shop = use(ShopContext);
  if (!shop) throw new Error('`useShop` only works inside the shop');
  return shop;
}
