export { dayKey as localDateString } from '@/streaks/days/dayKey';
