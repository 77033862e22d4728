import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Luz',
  'room.menu.open': 'Menu',
  'room.menu.decorate': 'Decorar',
  'room.menu.close': 'Fechar',
  'room.edit.flip': 'Espelhar',
  'room.edit.clothes': 'As roupas de Nollo',
  'room.edit.putAway': 'Guardar',
  'room.edit.revertAsk': 'Redefinir o quarto?',
  'room.edit.revertAskOutfit': 'Redefinir o look?',
  'room.edit.revertAskBody': 'Tudo volta a ser como era antes da decoração.',
  'room.edit.roofs': 'Telhados',
  'room.storage.new': 'Novo no seu depósito',
  'room.storage.more': 'Mostrar mais',
  'room.storage.less': 'Mostrar menos',
  'room.sell.sold': '“%{name}” vendido',
  'room.sell.nothing': 'Nada para vender aqui',
  'room.sell.refused': 'Não dá para devolver: %{name}',
  'room.homes.intro': 'Decore cada quarto do seu jeito. Nollo se muda com você.',
  'room.homes.menu': 'Renomear ou excluir',
};
