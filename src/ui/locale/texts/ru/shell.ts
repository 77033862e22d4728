import type { shell as english } from '../en/shell';
import type { Translation } from '../Texts';

export const shell: Translation<typeof english> = {
  'inAppUpdate.updateRequired': 'Есть новая версия',
  'inAppUpdate.updateMessage': 'Это займёт минуту. Твои записи останутся на месте.',
  'inAppUpdate.updateNow': 'Обновить',
  'inAppUpdate.later': 'Не сейчас',
  'inAppUpdate.continueAnyway': 'Продолжить без неё',
  'tabs.room': 'Комната',
  'tabs.journals': 'Дневник',
  'tabs.folders': 'Папки',
  'tabs.thanks': 'Спасибо',
  'tabs.write': 'Написать',
  'tabs.stickers': 'Наклейки',
  'tabs.aboutMe': 'Обо мне',
  'tabs.settings': 'Настройки',
  'openElsewhere.title': 'Открыт в другой вкладке',
  'openElsewhere.body': 'Дневник может быть открыт только в одной вкладке. Написанное там сохранится.',
  'openElsewhere.action': 'Открыть здесь',
  'launchFailed.title': 'Дневник не открылся',
  'launchFailed.body':
    'Всё написанное на месте. Если память заполнена, освободи немного места и попробуй ещё раз.',
  'launchFailed.action': 'Ещё раз',
  'pageFailed.title': 'Страницу не удалось показать',
  'pageFailed.body': 'Всё написанное на месте.',
  'pageFailed.action': 'Назад',
  'drawer.open': 'Меню',
  'drawer.close': 'Закрыть меню',
  'drawer.share': 'Поделиться Нолло',
  'drawer.pictures': 'Нолло в фото',
  'drawer.videos': 'Нолло в видео',
  'drawer.contact': 'Обратная связь',
};
