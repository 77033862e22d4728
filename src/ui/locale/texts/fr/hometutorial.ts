import type { hometutorial as english } from '../en/hometutorial';
import type { Translation } from '../Texts';

export const hometutorial: Translation<typeof english> = {
  'room.homeTutorial.hello': 'Salut ! C’est chez nous, ici ?',
  'room.homeTutorial.welcome.eyebrow': 'Maison',
  'room.homeTutorial.welcome.title': 'Voici ta chambre',
  'room.homeTutorial.welcome.body': 'Elle est encore un peu vide. Nollo s’en moque, mais pas l’écho.',
  'room.homeTutorial.welcome.cta': 'Faire le tour',
  'room.homeTutorial.maybeLater': 'Peut-être plus tard',
  'room.homeTutorial.starterSet.eyebrow': 'Pour toi',
  'room.homeTutorial.starterSet.title': 'De quoi commencer',
  'room.homeTutorial.starterSet.body': 'C’est à toi. Pose tout où tu veux.',
  'room.homeTutorial.starterSet.caption': 'À toi pour toujours',
  'room.homeTutorial.starterSet.cta': 'Déballer',
  'room.homeTutorial.setUpForMe': 'Installer pour moi',
  'room.homeTutorial.placeLamp.eyebrow': 'Encore une chose',
  'room.homeTutorial.placeLamp.title': 'Où va la lampe ?',
  'room.homeTutorial.placeLamp.body': 'Fais-la glisser dans la chambre.',
  'room.homeTutorial.placeLamp.cta': 'La poser ici',
  'room.homeTutorial.placeLamp.traySubtitle': 'Elle brille la nuit',
  'room.homeTutorial.chooseForMe': 'Choisir pour moi',
  'room.homeTutorial.firstHomePhoto.caption': 'Notre premier jour ici',
  'room.homeTutorial.firstHomePhoto.body': 'Je n’ai pas bougé du tout. Enfin, presque.',
  'room.homeTutorial.firstHomePhoto.cta': 'C’est joli',
};
