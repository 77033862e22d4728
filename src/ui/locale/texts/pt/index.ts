import type { Texts } from '../Texts';

export const pt: Texts = {};
