import type { ScreenProps } from '@/app/navigation/routes';
import { drawNewSticker, drawTargeted } from '@/stickers/owned/draws';
import { DrawnStickers } from './DrawnStickers';
import { useDrawOnce } from './useDrawOnce';

export function StickerResult({ navigation, route }: ScreenProps<'StickerResult'>) {
  const pack = route.params?.targetedPack;
  const drawn = useDrawOnce(() => {
    const id = pack ? drawTargeted(pack.packId, pack.stickerIds) : drawNewSticker();
    return id === undefined ? [] : [id];
  });
  return drawn && <DrawnStickers ids={drawn} navigation={navigation} />;
}
