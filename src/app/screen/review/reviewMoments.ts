import type { NoteRow } from '@/data/db/types';

/** Occasions at which the store may ask the user for a rating. */
export type ReviewMoment = 'note' | 'jar' | 'event' | 'set';

/** The entry just saved, for the moment "jar". */
export type JarSave = {
  notes: readonly Pick<NoteRow, 'id' | 'created_at' | 'mood_id'>[];
  noteId: number | null;
  isNewNote: boolean;
  noteCreatedAt: string | null;
  /** How many entries of a month fill its jar. */
  threshold: number;
};

export type ReviewExtras = {
  jar?: JarSave;
  extraDelayMs?: number;
  /** Asked again right before the request. */
  isClear?: () => boolean;
};

/** Gives the moment that was used, or null. */
export type RequestReviewAtMoment = (
  moments: ReviewMoment | readonly ReviewMoment[],
  extras?: ReviewExtras,
) => Promise<ReviewMoment | null>;

let answer: RequestReviewAtMoment = async () => null;

/** The app's root decides what comes of a request. */
export function answerReviewRequests(next: RequestReviewAtMoment) {
  answer = next;
}

const request: RequestReviewAtMoment = (moments, extras) => answer(moments, extras);

export const useRequestReviewAtMoment = () => request;
