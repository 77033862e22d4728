import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Luz',
  'room.menu.open': 'Menú',
  'room.menu.decorate': 'Decorar',
  'room.menu.close': 'Cerrar',
  'room.edit.flip': 'Voltear',
  'room.edit.clothes': 'La ropa de Nollo',
  'room.edit.putAway': 'Guardar',
  'room.edit.revertAsk': '¿Restablecer el cuarto?',
  'room.edit.revertAskOutfit': '¿Restablecer el conjunto?',
  'room.edit.revertAskBody': 'Todo quedará como estaba antes de decorar.',
  'room.edit.roofs': 'Tejados',
  'room.storage.new': 'Nuevo en tu almacén',
  'room.storage.more': 'Ver más',
  'room.storage.less': 'Ver menos',
  'room.sell.sold': '«%{name}» vendido',
  'room.sell.nothing': 'Aquí no hay nada que vender',
  'room.sell.refused': 'No se puede devolver: %{name}',
  'room.homes.intro': 'Decora cada cuarto a tu manera. Nollo se muda contigo.',
  'room.homes.menu': 'Renombrar o eliminar',
};
