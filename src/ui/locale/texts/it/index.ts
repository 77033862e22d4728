import type { Texts } from '../Texts';

export const it: Texts = {};
