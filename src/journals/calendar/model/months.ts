import { addMonths } from 'date-fns/addMonths';
import { differenceInCalendarMonths } from 'date-fns/differenceInCalendarMonths';
import { clamp } from '@/app/runtime/clamp';

/** From January 1970 to December 2099. */
export const TOTAL_MONTHS = 1560;

const FIRST_MONTH = new Date(1970, 0, 1);
const withinRange = (index: number) => clamp(index, 0, TOTAL_MONTHS - 1);

export const monthAtIndex = (index: number): Date => addMonths(FIRST_MONTH, index);

export const indexOfMonth = (date: Date): number =>
  withinRange(differenceInCalendarMonths(date, FIRST_MONTH));

/** Right to left, later months lie to the left. */
export const pageOfMonth = (index: number, rtl: boolean): number => (rtl ? TOTAL_MONTHS - 1 - index : index);

export const monthOfPage = pageOfMonth;
