import { daysBetween } from '@/base/runtime/days/daysBetween';

/** For how many days the cat mentions new mail. */
const NEW_MAIL_DAYS = 7;

/** Whether the cat still mentions mail that arrived on `day`. Both are day keys. */
export const isNewMail = (day: string, today: string): boolean => daysBetween(day, today) < NEW_MAIL_DAYS;
