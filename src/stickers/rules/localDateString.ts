export { dayKey as localDateString } from '@/app/runtime/dayKey';
