import { isRTL } from '@/ui/locale/direction';
import { giftParticles } from '@/ui/locale/giftParticles';
import type { I18n } from '@/ui/locale/i18n';
import type { VillageNeighbour } from '../records/VillageNeighbour';
import { isolateName } from '../rules/nameWithin';

type Named = Partial<Pick<VillageNeighbour, 'name'>> | null | undefined;

const isolateDirection = (name: string): string => isolateName(name, isRTL());

export const neighbourName = ({ t }: I18n, friend: Named): string =>
  friend?.name ? isolateDirection(friend.name) : t('village.noName');

/** Returns the name of a friend's house, such as "Mia's house". */
export const neighbourHouse = ({ t }: I18n, friend: Named): string =>
  friend?.name ? t('village.houseOf', { name: isolateDirection(friend.name) }) : t('village.houseOfNoName');

/** Returns the name of a friend's cat, such as "Mia's Nollo". */
export const neighbourNollo = ({ t }: I18n, friend: Named): string =>
  friend?.name
    ? t('village.feelings.nolloOf', { name: isolateDirection(friend.name) })
    : t('village.feelings.nolloOfNoName');

/**
 * Returns the parameters for a text that has a friend's name in the middle: the name, and the particles that Korean
 * attaches to it. Texts that begin with it need `neighbourName`.
 */
export function nameParams(i18n: I18n, friend: Named) {
  const name = friend?.name ? isolateDirection(friend.name) : i18n.t('village.noNameInText');
  return { name, ...giftParticles(i18n.locale, { ga: name }) };
}
