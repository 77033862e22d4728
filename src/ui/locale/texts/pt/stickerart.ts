import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': 'Uma figurinha nova',
  'stickerResult.claim': 'Resgatar',
  'stickerResult.drawNextBatch': 'Sortear mais %{size} (faltam %{remaining})',
  'stickerResult.seasonPack.redraw': 'Sortear mais uma vez',
  'stickerResult.seasonPack.redrawHint': {
    one: 'Você ainda pode ficar com esta.',
    other: 'Você ainda pode ficar com estas %{count}.',
  },
  'stickerResult.seasonPack.takeFirst': {
    one: 'Ficar com a primeira',
    other: 'Ficar com as %{count} primeiras',
  },
  'stickerResult.seasonPack.takeNew': { one: 'Ficar com a nova', other: 'Ficar com as %{count} novas' },
  'stickerResult.seasonPack.otherGoes': 'As outras voltam para o pacote.',
  'commonsCelebration.title': 'Você tem todas as comuns!',
  'commonsCelebration.description': 'Agora só faltam achar as raras, épicas e lendárias.',
  'commonsCelebration.cta': 'Entendi',
  'stickerEditor.background': 'Fundo',
  'stickerEditor.original': 'Foto',
  'stickerEditor.removeBackground': 'Recortar',
  'stickerEditor.removing': 'Recortando…',
  'stickerEditor.bgRemovalSubtitle': 'Só a coisa em si fica',
  'stickerEditor.bgRemovalUnsupported': 'Este celular não recorta fotos.',
};
