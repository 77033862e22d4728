import type { Texts } from '../Texts';

export const tr: Texts = {};
