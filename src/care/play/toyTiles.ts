import { careArt } from '@/ui/art/care.generated';
import type { Picture } from '@/ui/art/picture';
import type { PlainTextKey } from '@/ui/locale/texts/Texts';
import type { ToyKey } from './toyKeys';

export const TOY_TILES: Record<ToyKey, { art: Picture; name: PlainTextKey }> = {
  bubble: { art: careArt['nollo-care/play/bubble'], name: 'nolloCare.play.toys.bubble' },
  ball: { art: careArt['nollo-care/play/ball'], name: 'nolloCare.play.toys.ball' },
  laser: { art: careArt['nollo-care/play/laser'], name: 'nolloCare.play.toys.laser' },
  wand: { art: careArt['nollo-care/play/pom'], name: 'nolloCare.play.toys.wand' },
};
