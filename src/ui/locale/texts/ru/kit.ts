import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: 'Отмена',
  confirm: 'Подтвердить',
  ok: 'ОК',
  done: 'Готово',
  close: 'Закрыть',
  error: 'Не получилось',
  loading: 'Минутку…',
  today: 'Сегодня',
  edit: 'Изменить',
  search: 'Поиск',
  clear: 'Очистить',
  next: 'Дальше',
  skip: 'Пропустить',
  continue: 'Продолжить',
  'languageRestart.title': 'Перезапустить Нолло?',
  'languageRestart.description':
    'На этом языке читают в другую сторону. Приложение перезапустится и перевернёт страницы.',
  'languageRestart.confirm': 'Перезапустить',
  'languageRestart.manualRestart': 'Закрой приложение и открой снова, и всё будет готово.',
};
