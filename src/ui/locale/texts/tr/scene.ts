import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Işık',
  'room.menu.open': 'Menü',
  'room.menu.decorate': 'Dekore et',
  'room.menu.close': 'Kapat',
  'room.edit.flip': 'Çevir',
  'room.edit.clothes': 'Nollo’nun kıyafetleri',
  'room.edit.putAway': 'Kaldır',
  'room.edit.revertAsk': 'Oda sıfırlansın mı?',
  'room.edit.revertAskOutfit': 'Kıyafet sıfırlansın mı?',
  'room.edit.revertAskBody': 'Her şey dekorasyondan önceki haline döner.',
  'room.edit.roofs': 'Çatılar',
  'room.storage.new': 'Deponda yeni',
  'room.storage.more': 'Daha fazla göster',
  'room.storage.less': 'Daha az göster',
  'room.sell.sold': '“%{name}” satıldı',
  'room.sell.nothing': 'Burada satılacak bir şey yok',
  'room.sell.refused': 'Geri verilemiyor: %{name}',
  'room.homes.intro': 'Her odayı dilediğin gibi döşe. Nollo seninle taşınır.',
  'room.homes.menu': 'Adını değiştir veya sil',
};
