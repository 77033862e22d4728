import type { Texts } from '../Texts';

export const de: Texts = {};
