import type { hometutorial as english } from '../en/hometutorial';
import type { Translation } from '../Texts';

export const hometutorial: Translation<typeof english> = {
  'room.homeTutorial.hello': 'Ciao! È per noi due?',
  'room.homeTutorial.welcome.eyebrow': 'Casa',
  'room.homeTutorial.welcome.title': 'Questa è la tua stanza',
  'room.homeTutorial.welcome.body': 'È ancora un po’ vuota. A Nollo non importa, all’eco sì.',
  'room.homeTutorial.welcome.cta': 'Guardati intorno',
  'room.homeTutorial.maybeLater': 'Forse più tardi',
  'room.homeTutorial.starterSet.eyebrow': 'Per te',
  'room.homeTutorial.starterSet.title': 'Le prime cose',
  'room.homeTutorial.starterSet.body': 'Sono tue. Mettile dove vuoi.',
  'room.homeTutorial.starterSet.caption': 'Tue per sempre',
  'room.homeTutorial.starterSet.cta': 'Apri il pacco',
  'room.homeTutorial.setUpForMe': 'Sistemala per me',
  'room.homeTutorial.placeLamp.eyebrow': 'Ancora una',
  'room.homeTutorial.placeLamp.title': 'Dove va la lampada?',
  'room.homeTutorial.placeLamp.body': 'Trascinala per la stanza.',
  'room.homeTutorial.placeLamp.cta': 'Mettila qui',
  'room.homeTutorial.placeLamp.traySubtitle': 'Di notte fa luce',
  'room.homeTutorial.chooseForMe': 'Scegli per me',
  'room.homeTutorial.firstHomePhoto.caption': 'Il nostro primo giorno qui',
  'room.homeTutorial.firstHomePhoto.body': 'Non ho mosso un baffo. Quasi.',
  'room.homeTutorial.firstHomePhoto.cta': 'Che bello',
};
