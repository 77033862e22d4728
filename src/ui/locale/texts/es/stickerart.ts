import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': 'Un sticker nuevo',
  'stickerResult.claim': 'Recoger',
  'stickerResult.drawNextBatch': 'Sacar %{size} más (quedan %{remaining})',
  'stickerResult.seasonPack.redraw': 'Sacar una vez más',
  'stickerResult.seasonPack.redrawHint': {
    one: 'Aún puedes quedarte con este.',
    other: 'Aún puedes quedarte con estos %{count}.',
  },
  'stickerResult.seasonPack.takeFirst': {
    one: 'Quedarme con el primero',
    other: 'Quedarme con los %{count} primeros',
  },
  'stickerResult.seasonPack.takeNew': {
    one: 'Quedarme con el nuevo',
    other: 'Quedarme con los %{count} nuevos',
  },
  'stickerResult.seasonPack.otherGoes': 'Los otros vuelven al paquete.',
  'commonsCelebration.title': '¡Ya tienes todos los comunes!',
  'commonsCelebration.description': 'Desde ahora solo quedan raros, épicos y legendarios.',
  'commonsCelebration.cta': 'Entendido',
  'stickerEditor.background': 'Fondo',
  'stickerEditor.original': 'Foto',
  'stickerEditor.removeBackground': 'Recortar',
  'stickerEditor.removing': 'Recortando…',
  'stickerEditor.bgRemovalSubtitle': 'Solo queda la cosa',
  'stickerEditor.bgRemovalUnsupported': 'Este teléfono no puede recortar fotos.',
};
