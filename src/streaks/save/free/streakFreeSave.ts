import { askServer } from '@/app/remote/askServer';
import { createQueue } from '@/app/runtime/waiting/createQueue';
import { isRecord } from '@/data/store/json';
import { devStreakSaveAnswer } from './streakSavePreset';
import { parseStreakGrants, publishStreakGrants } from '@/streaks/state/grantInbox';
import { recordStreakSavedDays } from '@/streaks/state/streakSavedDays';
import { getDeviceTimeZone } from '@/ui/locale/days/dates';
import {
  readFreeSaveAnswer,
  type FreeSavePath,
  type FreeSaveTarget,
  type StreakFreeSaveAnswer,
} from './freeSaveAnswer';
import { loadPending, pendingTarget, storePending, targetKey } from './pendingSaves';

const STREAK_FREE_SAVE_TIMEOUT_MS = 8000;
const UNAVAILABLE: StreakFreeSaveAnswer = { outcome: 'unavailable' };

const queue = createQueue();
/** One after another; no answer is ever an error. */
const answered = (step: () => Promise<StreakFreeSaveAnswer>): Promise<StreakFreeSaveAnswer> =>
  queue(step).catch((error: unknown) => {
    console.warn('[StreakFreeSave]', error);
    return UNAVAILABLE;
  });

const timeZone = () => getDeviceTimeZone() ?? 'UTC';

/** The free saves that the maker's server grants. What it says is saved joins the saved days. */
export const streakFreeSave = {
  status: (target: FreeSaveTarget): Promise<StreakFreeSaveAnswer> =>
    answered(async () => {
      const key = targetKey(target);
      return key ? settle(await ask('status', target, timeZone()), key) : UNAVAILABLE;
    }),

  /** Spends one, if the caller still wants it when the turn has come. */
  redeem: (target: FreeSaveTarget, isEligible: () => boolean): Promise<StreakFreeSaveAnswer> =>
    answered(async () => {
      const key = targetKey(target);
      if (!key) return UNAVAILABLE;
      await recoverPending(key);
      const pending = await loadPending();
      const zone = timeZone();
      if (!isEligible()) return UNAVAILABLE;
      // Before the request: its answer may be lost.
      if (!pending.some(({ missedDay }) => missedDay === key)) {
        const gap = typeof target === 'string' ? {} : { gap: target };
        await storePending([...pending, { missedDay: key, timeZone: zone, ...gap }]);
      }
      return isEligible() ? settle(await ask('redeem', target, zone), key) : UNAVAILABLE;
    }),

  /** Asks what became of those whose answer was lost. */
  recover: (): Promise<void> => queue(() => recoverPending()).catch(() => undefined),
};

async function recoverPending(except?: string): Promise<void> {
  for (const pending of await loadPending()) {
    const { missedDay } = pending;
    if (missedDay !== except)
      await settle(await ask('status', pendingTarget(pending), pending.timeZone), missedDay);
  }
}

async function ask(path: FreeSavePath, target: FreeSaveTarget, zone: string): Promise<StreakFreeSaveAnswer> {
  const staged = devStreakSaveAnswer(path);
  if (staged) return staged;
  const asked = typeof target === 'string' ? { missedDay: target } : { gap: target };
  const answer = await askServer(`/streak-save/${path}`, {
    body: { timeZone: zone, ...asked },
    read: (body) => {
      const read = readFreeSaveAnswer(body, path, target);
      return read && { read, grants: isRecord(body) ? body.streakGrants : undefined };
    },
    timeoutMs: STREAK_FREE_SAVE_TIMEOUT_MS,
  });
  if (answer.status !== 'ok') return UNAVAILABLE;
  const { read, grants } = answer.value;
  if (grants !== undefined) publishStreakGrants(parseStreakGrants(grants));
  return read;
}

/** The server's last word on a day ends the waiting for it. */
async function settle(answer: StreakFreeSaveAnswer, key: string): Promise<StreakFreeSaveAnswer> {
  if (answer.outcome === 'saved') await recordStreakSavedDays(answer.receipts);
  if (answer.outcome === 'unavailable' || answer.outcome === 'available') return answer;
  await forgetPending(key).catch(() => undefined);
  return answer;
}

async function forgetPending(key: string): Promise<void> {
  const pending = await loadPending();
  const others = pending.filter(({ missedDay }) => missedDay !== key);
  if (others.length < pending.length) await storePending(others);
}
