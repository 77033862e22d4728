import type { Texts } from '../Texts';

export const ar: Texts = {};
