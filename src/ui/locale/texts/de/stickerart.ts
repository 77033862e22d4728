import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': 'Ein neuer Sticker',
  'stickerResult.claim': 'Abholen',
  'stickerResult.drawNextBatch': 'Noch %{size} ziehen (%{remaining} übrig)',
  'stickerResult.seasonPack.redraw': 'Noch einmal ziehen',
  'stickerResult.seasonPack.redrawHint': {
    one: 'Diesen hier kannst du trotzdem behalten.',
    other: 'Diese %{count} kannst du trotzdem behalten.',
  },
  'stickerResult.seasonPack.takeFirst': { one: 'Den ersten behalten', other: 'Die ersten %{count} behalten' },
  'stickerResult.seasonPack.takeNew': { one: 'Den neuen behalten', other: 'Die neuen %{count} behalten' },
  'stickerResult.seasonPack.otherGoes': 'Die anderen kommen zurück ins Set.',
  'commonsCelebration.title': 'Alle gewöhnlichen Sticker sind deine!',
  'commonsCelebration.description': 'Ab jetzt gibt es nur noch seltene, epische und legendäre zu finden.',
  'commonsCelebration.cta': 'Alles klar',
  'stickerEditor.background': 'Hintergrund',
  'stickerEditor.original': 'Foto',
  'stickerEditor.removeBackground': 'Ausschneiden',
  'stickerEditor.removing': 'Wird ausgeschnitten…',
  'stickerEditor.bgRemovalSubtitle': 'Nur das Ding selbst bleibt',
  'stickerEditor.bgRemovalUnsupported': 'Dieses Handy kann keine Fotos ausschneiden.',
};
