import { useRef, useState, type ReactNode } from 'react';
import { useSettings } from '@/ui/locale/SettingsContext';
import { AppModal } from '@/ui/modal/AppModal';
import { TextToastHost } from '@/ui/toast/TextToastHost';
import { StickerEditor } from '../editor/StickerEditor';
import { useStickerSource } from './useStickerSource';

/** Gives its child a way to make a sticker from a photo, over whatever sheet it stands in. */
export function StickerFromPhoto(props: {
  children: (start: () => void) => ReactNode;
  /** Gets the name of the new sticker, which is among the user's own by then. */
  onMade?: (fileName: string) => void;
}) {
  const [sourceUri, setSourceUri] = useState<string | null>(null);
  const [isOpen, setOpen] = useState(false);
  const { t } = useSettings().i18n;
  /** The same, for a save that ends later. */
  const isHere = useRef(false);
  const show = (next: boolean) => {
    isHere.current = next;
    setOpen(next);
  };
  const choose = useStickerSource((chosen) => {
    show(chosen !== null);
    if (chosen) setSourceUri(chosen);
  });
  const close = () => show(false);
  return (
    <>
      {props.children(choose)}
      {sourceUri && (
        <AppModal
          visible={isOpen}
          backdrop={false}
          onBackPress={close}
          onHidden={() => setSourceUri(null)}
          accessibilityLabel={t('stickerEditor.title')}
          testID="sticker-from-photo"
        >
          <StickerEditor
            key={sourceUri}
            sourceUri={sourceUri}
            onOtherPhoto={choose}
            onSaved={(fileName) => {
              if (!isHere.current) return;
              close();
              props.onMade?.(fileName);
            }}
          />
          <TextToastHost />
        </AppModal>
      )}
    </>
  );
}
