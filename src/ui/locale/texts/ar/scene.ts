import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'الضوء',
  'room.menu.open': 'القائمة',
  'room.menu.decorate': 'تزيين',
  'room.menu.close': 'إغلاق',
  'room.edit.flip': 'عكس',
  'room.edit.clothes': 'ملابس نولو',
  'room.edit.putAway': 'إلى المخزن',
  'room.edit.revertAsk': 'إعادة ضبط الغرفة؟',
  'room.edit.revertAskOutfit': 'إعادة ضبط الزي؟',
  'room.edit.revertAskBody': 'يعود كل شيء كما كان قبل بدء التزيين.',
  'room.edit.roofs': 'الأسقف',
  'room.storage.new': 'جديد في مخزنك',
  'room.storage.more': 'عرض المزيد',
  'room.storage.less': 'عرض أقل',
  'room.sell.sold': 'تم بيع «%{name}»',
  'room.sell.nothing': 'لا شيء للبيع هنا',
  'room.sell.refused': 'لا يمكن إرجاع: %{name}',
  'room.homes.intro': 'لكل غرفة ترتيب على ذوقك. ونولو ينتقل معك.',
  'room.homes.menu': 'إعادة التسمية أو الحذف',
};
