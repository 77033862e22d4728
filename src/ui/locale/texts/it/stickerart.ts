import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': 'Un nuovo sticker',
  'stickerResult.claim': 'Ritira',
  'stickerResult.drawNextBatch': 'Pescane altri %{size} (ne restano %{remaining})',
  'stickerResult.seasonPack.redraw': 'Pesca ancora una volta',
  'stickerResult.seasonPack.redrawHint': {
    one: 'Questo puoi sempre tenerlo.',
    other: 'Questi %{count} puoi sempre tenerli.',
  },
  'stickerResult.seasonPack.takeFirst': { one: 'Tieni il primo', other: 'Tieni i primi %{count}' },
  'stickerResult.seasonPack.takeNew': { one: 'Tieni il nuovo', other: 'Tieni i %{count} nuovi' },
  'stickerResult.seasonPack.otherGoes': 'Gli altri tornano nel pacchetto.',
  'commonsCelebration.title': 'Hai tutti gli sticker comuni!',
  'commonsCelebration.description': 'Da ora restano da trovare solo rari, epici e leggendari.',
  'commonsCelebration.cta': 'Ho capito',
  'stickerEditor.background': 'Sfondo',
  'stickerEditor.original': 'Foto',
  'stickerEditor.removeBackground': 'Ritaglia',
  'stickerEditor.removing': 'Ritaglio in corso…',
  'stickerEditor.bgRemovalSubtitle': 'Resta solo la cosa',
  'stickerEditor.bgRemovalUnsupported': 'Questo telefono non sa ritagliare le foto.',
};
