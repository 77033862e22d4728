import { lockSwitch } from '@/settings/lock/lockSwitch';
import { savePassword } from './pin';
import { saveSecurityQuestionAnswer, type SecurityAnswer } from './securityQuestion';

/** Tells whether the journal is locked from the next start on. If not, it stays open. */
export async function lockJournal(pin: string, answer: SecurityAnswer): Promise<boolean> {
  // The switch comes last: a lock whose PIN isn't stored would keep its owner out.
  return (await savePassword(pin)) && (await saveSecurityQuestionAnswer(answer)) && lockSwitch.set(true);
}
