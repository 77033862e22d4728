import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': '明かり',
  'room.menu.open': 'メニュー',
  'room.menu.decorate': '模様替え',
  'room.menu.close': '閉じる',
  'room.edit.flip': '反転',
  'room.edit.clothes': 'Nolloの服',
  'room.edit.putAway': 'しまう',
  'room.edit.revertAsk': '部屋をリセットしますか？',
  'room.edit.revertAskOutfit': 'コーデをリセットしますか？',
  'room.edit.revertAskBody': '模様替えを始める前の状態に戻ります。',
  'room.edit.roofs': '屋根',
  'room.storage.new': '収納に届いたもの',
  'room.storage.more': 'もっと見る',
  'room.storage.less': '閉じる',
  'room.sell.sold': '「%{name}」を売りました',
  'room.sell.nothing': 'ここに売れるものはありません',
  'room.sell.refused': '返せません：%{name}',
  'room.homes.intro': '部屋ごとに好きな家具を置けます。Nolloもいっしょに引っ越します。',
  'room.homes.menu': '名前の変更と削除',
};
