import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': 'Stiker baru',
  'stickerResult.claim': 'Ambil',
  'stickerResult.drawNextBatch': 'Undi %{size} lagi (sisa %{remaining})',
  'stickerResult.seasonPack.redraw': 'Undi sekali lagi',
  'stickerResult.seasonPack.redrawHint': 'Yang %{count} ini masih bisa kamu simpan.',
  'stickerResult.seasonPack.takeFirst': 'Simpan %{count} yang pertama',
  'stickerResult.seasonPack.takeNew': 'Simpan %{count} yang baru',
  'stickerResult.seasonPack.otherGoes': 'Yang lain kembali ke paket.',
  'commonsCelebration.title': 'Semua stiker biasa punyamu!',
  'commonsCelebration.description': 'Mulai sekarang tinggal yang langka, epik, dan legendaris.',
  'commonsCelebration.cta': 'Oke',
  'stickerEditor.background': 'Latar',
  'stickerEditor.original': 'Foto',
  'stickerEditor.removeBackground': 'Gunting',
  'stickerEditor.removing': 'Sedang digunting…',
  'stickerEditor.bgRemovalSubtitle': 'Hanya bendanya yang tinggal',
  'stickerEditor.bgRemovalUnsupported': 'Ponsel ini tidak bisa menggunting foto.',
};
