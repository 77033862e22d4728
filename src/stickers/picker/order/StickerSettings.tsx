import type { ScreenProps } from '@/app/navigation/routes';
import { PackOrderPage } from './PackOrderPage';

/** The order of the packs as a screen of its own. */
export function StickerSettings({ navigation, route }: ScreenProps<'StickerSettings'>) {
  return (
    <PackOrderPage
      set={route.params.journalStickerMode ? 'journal' : 'mood'}
      onDone={() => {
        // A second press while the page leaves would go back twice.
        if (navigation.isFocused()) navigation.goBack();
      }}
    />
  );
}
