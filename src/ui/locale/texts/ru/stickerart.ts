import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': 'Новая наклейка',
  'stickerResult.claim': 'Забрать',
  'stickerResult.drawNextBatch': 'Вытянуть ещё %{size} (осталось %{remaining})',
  'stickerResult.seasonPack.redraw': 'Вытянуть ещё раз',
  'stickerResult.seasonPack.redrawHint': {
    one: 'Эту %{count} всё ещё можно оставить.',
    few: 'Эти %{count} всё ещё можно оставить.',
    many: 'Эти %{count} всё ещё можно оставить.',
    other: 'Эти %{count} всё ещё можно оставить.',
  },
  'stickerResult.seasonPack.takeFirst': {
    one: 'Оставить %{count} первую',
    few: 'Оставить %{count} первые',
    many: 'Оставить %{count} первых',
    other: 'Оставить %{count} первых',
  },
  'stickerResult.seasonPack.takeNew': {
    one: 'Оставить %{count} новую',
    few: 'Оставить %{count} новые',
    many: 'Оставить %{count} новых',
    other: 'Оставить %{count} новых',
  },
  'stickerResult.seasonPack.otherGoes': 'Остальные вернутся в набор.',
  'commonsCelebration.title': 'Все обычные наклейки твои!',
  'commonsCelebration.description': 'Теперь остались только редкие, эпические и легендарные.',
  'commonsCelebration.cta': 'Понятно',
  'stickerEditor.background': 'Фон',
  'stickerEditor.original': 'Фото',
  'stickerEditor.removeBackground': 'Вырезать',
  'stickerEditor.removing': 'Идёт вырезание…',
  'stickerEditor.bgRemovalSubtitle': 'Останется только сам предмет',
  'stickerEditor.bgRemovalUnsupported': 'Этот телефон не умеет вырезать фото.',
};
