import { locale } from '@/platform/locale';
import type { BookPaper } from './plan/bookSizes';

/** Where printers hold Letter; everywhere else it is A4. */
const LETTER_REGIONS = 'BZ CA CL CO CR GT MX NI PA PH PR SV US VE'.split(' ');

export const usualPaper = (): BookPaper => (LETTER_REGIONS.includes(locale.region() ?? '') ? 'letter' : 'a4');
