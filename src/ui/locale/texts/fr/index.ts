import type { Texts } from '../Texts';

export const fr: Texts = {};
