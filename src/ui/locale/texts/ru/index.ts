import type { Texts } from '../Texts';

export const ru: Texts = {};
