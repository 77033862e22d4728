import { useSettings } from '@/ui/locale/SettingsContext';
import { roofShelf } from '../rules/shelves';
import { useShop } from '../ShopContext';
import { RoofColorPicker } from './RoofColorPicker';
import { RoofShelf } from './RoofShelf';

/** Shows the colors of the roof that the user is trying, or all roof shapes if the user isn't trying one. */
export function RoofPicker({ bottomInset }: { bottomInset: number }) {
  const { preview, current, gate, isOwned, pickRoofColor, removeRoofPreview } = useShop();
  const { i18n } = useSettings();
  const design = roofShelf({ gate, isOwned, filter: 'all' }).find(({ roofs }) =>
    roofs.some(({ id }) => id === preview.roof),
  );
  if (!design) return <RoofShelf bottomInset={bottomInset} />;
  return (
    <RoofColorPicker
      design={design}
      selectedId={preview.roof}
      inUseId={current.roof}
      isOwned={({ id }) => isOwned(id)}
      onSelect={pickRoofColor}
      onBack={removeRoofPreview}
      gate={gate}
      i18n={i18n}
    />
  );
}
