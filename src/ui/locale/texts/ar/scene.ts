import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'الضوء',
  'room.menu.open': 'القائمة',
  'room.menu.decorate': 'تزيين',
  'room.menu.close': 'إغلاق',
  'room.edit.flip': 'اقلب',
  'room.edit.clothes': 'ملابس نولو',
  'room.edit.putAway': 'خبّئها',
  'room.edit.revertAsk': 'إرجاع الغرفة؟',
  'room.edit.revertAskOutfit': 'إرجاع الملابس؟',
  'room.edit.revertAskBody': 'يعود كل شيء كما كان قبل بدء الترتيب.',
  'room.edit.roofs': 'الأسقف',
  'room.storage.new': 'جديد في مخزنك',
  'room.storage.more': 'عرض المزيد',
  'room.storage.less': 'عرض أقل',
  'room.sell.sold': 'بيعت «%{name}»',
  'room.sell.nothing': 'لا شيء للبيع هنا',
  'room.sell.refused': 'لا يمكن إرجاع: %{name}',
  'room.homes.intro': 'رتّب كل غرفة كما تحب. نولو ينتقل معك.',
  'room.homes.menu': 'إعادة التسمية أو الحذف',
};
