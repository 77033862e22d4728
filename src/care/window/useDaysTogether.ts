import { useAccountStart } from '@/account/start/useAccountStart';
import { noonOf } from '@/app/runtime/days/shiftDay';
import { daysTogether } from '@/care/rules/daysTogether';
import { useLocalDateString } from '@/ui/locale/days/useLocalDateString';

/** Since the cat moved in; nothing until that is known. */
export function useDaysTogether(): number | null {
  const start = useAccountStart();
  const today = useLocalDateString();
  return start === undefined ? null : daysTogether(start === null ? null : new Date(start), noonOf(today));
}
