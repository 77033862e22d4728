import type { ScreenProps } from '@/app/navigation/routes';
import { drawBatch } from '@/stickers/owned/draws';
import { DrawnStickers } from './DrawnStickers';
import { useDrawOnce } from './useDrawOnce';

export function BatchStickerResult({ navigation }: ScreenProps<'BatchStickerResult'>) {
  const drawn = useDrawOnce(() => drawBatch() ?? []);
  return drawn && <DrawnStickers ids={drawn} navigation={navigation} />;
}
