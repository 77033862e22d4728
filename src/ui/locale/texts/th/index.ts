import type { Texts } from '../Texts';

export const th: Texts = {};
