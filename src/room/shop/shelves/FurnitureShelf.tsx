import { gridTile } from '@/room/tiles/grid';
import { RoomCategoryBar } from '@/room/tiles/RoomCategoryBar';
import { RoomItemCard } from '@/room/tiles/RoomItemCard';
import { useSettings } from '@/ui/locale/SettingsContext';
import { useAvailableWidth } from '@/ui/views/AvailableWidth';
import { furnitureShelf } from '../rules/shelves';
import { RoomShelfGrid } from '../shelf/RoomShelfGrid';
import type { RememberedScroll } from '../shelf/scrollMemory';
import { useShop } from '../ShopContext';
import { furnitureCategories } from './categories';
import { EmptyShelf, ShelfFrame } from './ShelfFrame';

export type ShelfScrolls = { bar: RememberedScroll; grid: RememberedScroll };
type Props = { scrolls: ShelfScrolls; bottomInset: number };

/** Furniture, wallpapers, floors and windows. */
export function FurnitureShelf({ scrolls, bottomInset }: Props) {
  const shop = useShop();
  const { gate, balance, collection, filter, isOwned, preview } = shop;
  const { i18n } = useSettings();
  const { columns, tile: size } = gridTile(useAvailableWidth());
  return (
    <ShelfFrame
      shown={collection}
      categories={
        <RoomCategoryBar
          collections={furnitureCategories(gate)}
          selected={collection}
          onSelect={shop.setCollection}
          scroll={scrolls.bar}
          i18n={i18n}
        />
      }
    >
      <RoomShelfGrid
        data={furnitureShelf(collection, { gate, filter, isOwned })}
        keyOf={({ tile }) => tile.id}
        onPressTile={shop.pressFurniture}
        columns={columns}
        size={size}
        scroll={scrolls.grid}
        bottomInset={bottomInset}
        empty={<EmptyShelf textKey="room.nothingHere" />}
        testID="shop-furniture"
        renderTile={({ tile, surface }, onPress) => (
          <RoomItemCard
            item={tile}
            size={size}
            ownedCount={shop.ownedCount(tile.id)}
            placedCount={shop.inUseCount(tile.id)}
            affordable={tile.price <= balance}
            {...(surface && {
              ringOn: 'selection' as const,
              selected: preview[surface.collection] === tile.id,
            })}
            onPress={onPress}
            i18n={i18n}
          />
        )}
      />
    </ShelfFrame>
  );
}
