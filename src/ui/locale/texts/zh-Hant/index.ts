import type { Texts } from '../Texts';

export const zhHant: Texts = {};
