import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': 'Un nouveau sticker',
  'stickerResult.claim': 'Récupérer',
  'stickerResult.drawNextBatch': 'En piocher encore %{size} (reste %{remaining})',
  'stickerResult.seasonPack.redraw': 'Piocher encore une fois',
  'stickerResult.seasonPack.redrawHint': {
    one: 'Tu peux toujours garder celui-ci.',
    other: 'Tu peux toujours garder ces %{count}-là.',
  },
  'stickerResult.seasonPack.takeFirst': { one: 'Garder le premier', other: 'Garder les %{count} premiers' },
  'stickerResult.seasonPack.takeNew': { one: 'Garder le nouveau', other: 'Garder les %{count} nouveaux' },
  'stickerResult.seasonPack.otherGoes': 'Les autres retournent dans le pack.',
  'commonsCelebration.title': 'Tu as tous les communs !',
  'commonsCelebration.description':
    'Maintenant, il ne reste à trouver que des rares, des épiques et des légendaires.',
  'commonsCelebration.cta': 'D’accord',
  'stickerEditor.background': 'Fond',
  'stickerEditor.original': 'Photo',
  'stickerEditor.removeBackground': 'Découper',
  'stickerEditor.removing': 'Découpage…',
  'stickerEditor.bgRemovalSubtitle': 'Seul l’objet reste',
  'stickerEditor.bgRemovalUnsupported': 'Ce téléphone ne peut pas découper de photos.',
};
