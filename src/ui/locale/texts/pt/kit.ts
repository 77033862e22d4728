import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: 'Cancelar',
  confirm: 'Confirmar',
  ok: 'OK',
  done: 'Pronto',
  close: 'Fechar',
  error: 'Não deu certo',
  loading: 'Um momento…',
  today: 'Hoje',
  edit: 'Editar',
  search: 'Buscar',
  clear: 'Limpar',
  next: 'Próximo',
  skip: 'Pular',
  continue: 'Continuar',
  'languageRestart.title': 'Reiniciar Nollo?',
  'languageRestart.description': 'Este idioma se lê no outro sentido. O app reinicia para virar as páginas.',
  'languageRestart.confirm': 'Reiniciar',
  'languageRestart.manualRestart': 'Feche o app e abra de novo para terminar.',
};
