import { keepTexts } from '@/data/store/keptTexts';
import { lockSwitch } from '@/settings/lock/lockSwitch';
import { passwordTexts } from './pin';
import { securityAnswerTexts, type SecurityAnswer } from './securityQuestion';

/** Tells whether the journal is locked from the next start on. If not, it stays open. */
export const lockJournal = (pin: string, answer: SecurityAnswer): Promise<boolean> =>
  // In one: a lock whose PIN isn't stored would keep its owner out.
  keepTexts({ ...passwordTexts(pin), ...securityAnswerTexts(answer), ...lockSwitch.texts(true) });
