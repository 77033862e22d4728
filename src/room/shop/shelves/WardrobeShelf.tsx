import { wardrobeTile } from '@/room/catalogue/wardrobe';
import { gridTile } from '@/room/tiles/grid';
import { RoomCategoryBar } from '@/room/tiles/RoomCategoryBar';
import { RoomItemCard } from '@/room/tiles/RoomItemCard';
import { useSettings } from '@/ui/locale/SettingsContext';
import { useAvailableWidth } from '@/ui/views/AvailableWidth';
import { garmentShelf } from '../rules/shelves';
import { RoomShelfGrid } from '../shelf/RoomShelfGrid';
import { useShop } from '../ShopContext';
import { garmentCategories } from './categories';
import type { ShelfScrolls } from './FurnitureShelf';
import { EmptyShelf, ShelfFrame } from './ShelfFrame';

type Props = { scrolls: ShelfScrolls; bottomInset: number };

/** The cat's clothes. */
export function WardrobeShelf({ scrolls, bottomInset }: Props) {
  const shop = useShop();
  const { gate, balance, slot, filter, isOwned, trying } = shop;
  const { i18n } = useSettings();
  const { columns, tile: size } = gridTile(useAvailableWidth());
  if (garmentShelf('all', { gate, filter: 'all', isOwned }).length === 0)
    return <EmptyShelf textKey="room.nolloTabSoon" />;
  const garments = garmentShelf(slot, { gate, filter, isOwned });
  return (
    <ShelfFrame
      shown={slot}
      categories={
        <RoomCategoryBar
          collections={garmentCategories(gate)}
          selected={slot}
          onSelect={shop.setSlot}
          scroll={scrolls.bar}
          i18n={i18n}
        />
      }
    >
      <RoomShelfGrid
        data={garments.map((garment) => wardrobeTile(garment, gate, isOwned(garment.id)))}
        keyOf={({ id }) => id}
        onPressTile={shop.pressGarment}
        columns={columns}
        size={size}
        scroll={scrolls.grid}
        bottomInset={bottomInset}
        empty={<EmptyShelf textKey="room.nothingHere" />}
        testID="shop-garments"
        renderTile={(tile, onPress) => (
          <RoomItemCard
            item={tile}
            size={size}
            ownedCount={shop.ownedCount(tile.id)}
            placedCount={shop.inUseCount(tile.id)}
            inUseLabelKey="room.wearing"
            affordable={tile.price <= balance}
            ringOn="selection"
            selected={trying?.selected === tile.id}
            onPress={onPress}
            i18n={i18n}
          />
        )}
      />
    </ShelfFrame>
  );
}
