import { isRoofDesignOwned, roofDesignTile } from '@/room/catalogue/roofs';
import { gridTile } from '@/room/tiles/grid';
import { RoomCategoryBar } from '@/room/tiles/RoomCategoryBar';
import { RoomItemCard } from '@/room/tiles/RoomItemCard';
import { useSettings } from '@/ui/locale/SettingsContext';
import { useAvailableWidth } from '@/ui/views/AvailableWidth';
import { roofShelf } from '../rules/shelves';
import { RoomShelfGrid } from '../shelf/RoomShelfGrid';
import { useShop } from '../ShopContext';
import { ROOF_CATEGORY } from './categories';
import { ShelfFrame } from './ShelfFrame';

const stay = () => undefined;

/** The shapes of roofs; colours come after a press. */
export function RoofShelf({ bottomInset }: { bottomInset: number }) {
  const { gate, balance, filter, isOwned, pressRoofDesign } = useShop();
  const { i18n } = useSettings();
  const { columns, tile: size } = gridTile(useAvailableWidth());
  return (
    <ShelfFrame
      shown="roof"
      categories={<RoomCategoryBar collections={ROOF_CATEGORY} selected="roof" onSelect={stay} i18n={i18n} />}
    >
      <RoomShelfGrid
        data={roofShelf({ gate, filter, isOwned })}
        keyOf={({ shape }) => shape}
        onPressTile={pressRoofDesign}
        columns={columns}
        size={size}
        bottomInset={bottomInset}
        testID="shop-roofs"
        renderTile={(design, onPress) => {
          const tile = roofDesignTile(design, gate, isOwned);
          return (
            <RoomItemCard
              item={tile}
              size={size}
              ownedCount={0}
              placedCount={0}
              affordable={tile.price <= balance}
              caption={i18n.t('room.roofColorCount', { count: design.roofs.length })}
              setOwned={isRoofDesignOwned(design, isOwned)}
              onPress={onPress}
              i18n={i18n}
            />
          );
        }}
      />
    </ShelfFrame>
  );
}
