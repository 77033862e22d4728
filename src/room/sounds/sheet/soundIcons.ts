import type { Picture } from '@/ui/art/picture';
import { soundsArt } from '@/ui/art/sounds.generated';

const PREFIX = 'sounds/icons/';

type IconPath = Extract<keyof typeof soundsArt, `${typeof PREFIX}${string}`>;
export type SoundIcon = IconPath extends `${typeof PREFIX}${infer Name}` ? Name : never;

export const soundIcon = (name: SoundIcon): Picture => soundsArt[`${PREFIX}${name}`];
