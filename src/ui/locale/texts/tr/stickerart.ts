import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': 'Yeni bir çıkartma',
  'stickerResult.claim': 'Al',
  'stickerResult.drawNextBatch': '%{size} tane daha çek (%{remaining} kaldı)',
  'stickerResult.seasonPack.redraw': 'Bir kere daha çek',
  'stickerResult.seasonPack.redrawHint': {
    one: 'Bunu yine de tutabilirsin.',
    other: 'Bu %{count} taneyi yine de tutabilirsin.',
  },
  'stickerResult.seasonPack.takeFirst': { one: 'İlkini tut', other: 'İlk %{count} taneyi tut' },
  'stickerResult.seasonPack.takeNew': { one: 'Yenisini tut', other: 'Yeni %{count} taneyi tut' },
  'stickerResult.seasonPack.otherGoes': 'Öbürleri pakete döner.',
  'commonsCelebration.title': 'Sıradanların hepsi senin!',
  'commonsCelebration.description': 'Artık sadece nadir, destansı ve efsaneviler kaldı.',
  'commonsCelebration.cta': 'Anladım',
  'stickerEditor.background': 'Arka plan',
  'stickerEditor.original': 'Fotoğraf',
  'stickerEditor.removeBackground': 'Kes',
  'stickerEditor.removing': 'Kesiliyor…',
  'stickerEditor.bgRemovalSubtitle': 'Sadece şeyin kendisi kalır',
  'stickerEditor.bgRemovalUnsupported': 'Bu telefon fotoğraf kesemiyor.',
};
