import { en } from '../texts/en';

export type English = typeof en;

/** Phones have all of it from the start. */
export const englishTexts = (): Partial<English> => en;

/** What isn't there with the first screen waits for this; lazy screens and hosts do. */
export const loadEnglish = async (): Promise<void> => undefined;
