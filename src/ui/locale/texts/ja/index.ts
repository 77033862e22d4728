import type { Texts } from '../Texts';

export const ja: Texts = {};
