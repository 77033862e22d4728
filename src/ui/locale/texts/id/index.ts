import type { Texts } from '../Texts';

export const id: Texts = {};
