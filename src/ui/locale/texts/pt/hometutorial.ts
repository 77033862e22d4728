import type { hometutorial as english } from '../en/hometutorial';
import type { Translation } from '../Texts';

export const hometutorial: Translation<typeof english> = {
  'room.homeTutorial.hello': 'Oi! Isso é nosso?',
  'room.homeTutorial.welcome.eyebrow': 'Casa',
  'room.homeTutorial.welcome.title': 'Este é o seu quarto',
  'room.homeTutorial.welcome.body': 'Ainda está um pouco vazio. Nollo não liga, mas o eco sim.',
  'room.homeTutorial.welcome.cta': 'Dar uma olhada',
  'room.homeTutorial.maybeLater': 'Talvez depois',
  'room.homeTutorial.starterSet.eyebrow': 'Para você',
  'room.homeTutorial.starterSet.title': 'As primeiras coisas',
  'room.homeTutorial.starterSet.body': 'São suas. Coloque onde quiser.',
  'room.homeTutorial.starterSet.caption': 'Suas para sempre',
  'room.homeTutorial.starterSet.cta': 'Desembrulhar',
  'room.homeTutorial.setUpForMe': 'Arrumar para mim',
  'room.homeTutorial.placeLamp.eyebrow': 'Mais uma',
  'room.homeTutorial.placeLamp.title': 'Onde fica o abajur?',
  'room.homeTutorial.placeLamp.body': 'Arraste pelo quarto.',
  'room.homeTutorial.placeLamp.cta': 'Colocar aqui',
  'room.homeTutorial.placeLamp.traySubtitle': 'Ele brilha à noite',
  'room.homeTutorial.chooseForMe': 'Escolher por mim',
  'room.homeTutorial.firstHomePhoto.caption': 'Nosso primeiro dia aqui',
  'room.homeTutorial.firstHomePhoto.body': 'Não me mexi nem uma vez. Quase.',
  'room.homeTutorial.firstHomePhoto.cta': 'Que lindo',
};
