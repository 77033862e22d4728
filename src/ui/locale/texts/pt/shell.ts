import type { shell as english } from '../en/shell';
import type { Translation } from '../Texts';

export const shell: Translation<typeof english> = {
  'inAppUpdate.updateRequired': 'Tem uma versão nova',
  'inAppUpdate.updateMessage': 'Leva um minuto. Suas páginas ficam onde estão.',
  'inAppUpdate.updateNow': 'Atualizar',
  'inAppUpdate.later': 'Agora não',
  'inAppUpdate.continueAnyway': 'Continuar sem ela',
  'tabs.room': 'Quarto',
  'tabs.journals': 'Diário',
  'tabs.folders': 'Pastas',
  'tabs.thanks': 'Gratidão',
  'tabs.write': 'Escrever uma página',
  'tabs.stickers': 'Figurinhas',
  'tabs.aboutMe': 'Sobre mim',
  'tabs.settings': 'Ajustes',
  'openElsewhere.title': 'Aberto em outra aba',
  'openElsewhere.body':
    'Seu diário só pode ficar aberto em uma aba. O que você escreveu lá continua guardado.',
  'openElsewhere.action': 'Abrir aqui',
  'launchFailed.title': 'Seu diário não abriu',
  'launchFailed.body': 'O que você escreveu continua lá. Se faltar espaço, libere um pouco e tente de novo.',
  'launchFailed.action': 'Tentar de novo',
  'pageFailed.title': 'Não deu para mostrar esta página',
  'pageFailed.body': 'O que você escreveu continua lá.',
  'pageFailed.action': 'Voltar',
  'drawer.open': 'Menu',
  'drawer.close': 'Fechar o menu',
  'drawer.share': 'Compartilhar Nollo',
  'drawer.pictures': 'Nollo em fotos',
  'drawer.videos': 'Nollo em vídeos',
  'drawer.contact': 'Contato',
};
