import type { Area } from './call.ts';
import { fonts } from './fonts.ts';
import { streakSaves } from './streakSaves.ts';
import { texts } from './texts.ts';

/** What the server answers beside the app's own files: one line an area. */
export const areas: Area[] = [{ paths: texts }, { paths: fonts }, streakSaves];
