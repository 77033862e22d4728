import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': 'Lumière',
  'room.menu.open': 'Menu',
  'room.menu.decorate': 'Décorer',
  'room.menu.close': 'Fermer',
  'room.edit.flip': 'Retourner',
  'room.edit.clothes': 'Les habits de Nollo',
  'room.edit.putAway': 'Ranger',
  'room.edit.revertAsk': 'Réinitialiser la chambre ?',
  'room.edit.revertAskOutfit': 'Réinitialiser la tenue ?',
  'room.edit.revertAskBody': 'Tout redevient comme avant la décoration.',
  'room.edit.roofs': 'Toits',
  'room.storage.new': 'Nouveau dans ton rangement',
  'room.storage.more': 'Voir plus',
  'room.storage.less': 'Voir moins',
  'room.sell.sold': '« %{name} » vendu',
  'room.sell.nothing': 'Rien à vendre ici',
  'room.sell.refused': 'Impossible à rendre : %{name}',
  'room.homes.intro': 'Aménage chaque chambre à ta façon. Nollo déménage avec toi.',
  'room.homes.menu': 'Renommer ou supprimer',
};
