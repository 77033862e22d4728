import { isGiftRoofDesignOwned, roofDesignTile } from '@/room/catalogue/roofs';
import { useSettings } from '@/ui/locale/SettingsContext';
import { roofShelf } from '../rules/shelves';
import { useShop } from '../ShopContext';
import { ROOF_CATEGORY } from './categories';
import { Shelf } from './Shelf';

const ignore = () => undefined;

/** The shelf with roof shapes. The user chooses a shape first, then its color. */
export function RoofShelf({ bottomInset }: { bottomInset: number }) {
  const { gate, filter, isOwned, pressRoofDesign } = useShop();
  const { t } = useSettings().i18n;
  return (
    <Shelf
      categories={ROOF_CATEGORY}
      category="roof"
      onCategory={ignore}
      entries={roofShelf({ gate, filter, isOwned })}
      keyOf={({ shape }) => shape}
      cardOf={(design) => ({
        item: roofDesignTile(design, gate, isOwned),
        ownedCount: 0,
        placedCount: 0,
        caption: t('room.roofColorCount', { count: design.roofs.length }),
        setOwned: isGiftRoofDesignOwned(design, isOwned),
      })}
      onPressEntry={pressRoofDesign}
      bottomInset={bottomInset}
      testID="shop-roofs"
    />
  );
}
