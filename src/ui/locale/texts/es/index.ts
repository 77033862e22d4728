import type { Texts } from '../Texts';

export const es: Texts = {};
