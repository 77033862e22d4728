import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: 'Cancelar',
  confirm: 'Confirmar',
  ok: 'OK',
  done: 'Listo',
  close: 'Cerrar',
  error: 'No funcionó',
  loading: 'Un momento…',
  today: 'Hoy',
  edit: 'Editar',
  search: 'Buscar',
  clear: 'Borrar',
  next: 'Siguiente',
  skip: 'Omitir',
  continue: 'Continuar',
  'languageRestart.title': '¿Reiniciar Nollo?',
  'languageRestart.description':
    'Este idioma se lee en el otro sentido. La app se reinicia para dar la vuelta a sus páginas.',
  'languageRestart.confirm': 'Reiniciar',
  'languageRestart.manualRestart': 'Cierra la app y ábrela de nuevo para terminar.',
};
