import type { Texts } from '../Texts';

export const ko: Texts = {};
