import type { Texts } from '../Texts';

export const zh: Texts = {};
