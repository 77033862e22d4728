import type { RecapCopy, RecapPart } from '../copy/recapCopy';
import { personaTitle } from '../copy/recapLines';
import type { RecapCardKind, RecapModel } from '../model/RecapModel';

const SHARED = ['room', 'numbers', 'letter', 'persona'] as const satisfies readonly RecapCardKind[];
export type RecapShareKind = (typeof SHARED)[number];

export const isShared = (kind: RecapCardKind): kind is RecapShareKind =>
  SHARED.some((shared) => shared === kind);

export type RecapShareContent = {
  kind: RecapShareKind;
  eyebrow: string;
  sentence: readonly RecapPart[];
  /** Of its file. */
  name: string;
};

/** What a shared picture says: how many days, or who one was. Never a mood, nor any of the user's words. */
export function shareContent(kind: RecapShareKind, model: RecapModel, copy: RecapCopy): RecapShareContent {
  const { period, key, writingDays: count, persona } = model;
  const isMonth = period === 'month';
  const shared = { kind, name: `Nollo-recap-${key}` };
  if (kind === 'persona' || count === 0 || !isMonth)
    return {
      ...shared,
      eyebrow: isMonth ? copy.t('shareImage.personaEyebrow') : personaTitle(copy, model),
      sentence: [{ text: copy.t(`persona.name.${persona}`), highlight: false }],
    };
  const month = copy.month(key);
  return {
    ...shared,
    eyebrow: copy.t('shareImage.eyebrow', { month }),
    sentence: copy.parts('shareImage.sentence', { n: copy.count('days', count), count, month }),
  };
}
