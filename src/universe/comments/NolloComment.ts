export type CommentReaction = 'heart' | 'thanks';

/** What the cat has written next to an entry. All times are UTC in ISO form, and compared as texts. */
export type NolloComment = {
  uniqueId: string;
  noteUniqueId: string;
  authorId: string;
  body: string;
  createdAt: string;
  /** When it may be seen; null for at once. */
  revealAt: string | null;
  /** When it was first there to be read, and when it was read, on whatever device. */
  revealedAt: string | null;
  readAt: string | null;
  reaction: CommentReaction | null;
  /** Also of a reaction that was taken back. */
  reactionAt: string | null;
};

export const isCommentReaction = (value: unknown): value is CommentReaction =>
  value === 'heart' || value === 'thanks';

/** A time that nobody can read hides nothing. */
export function isRevealed(revealAt: string | null, now: number): boolean {
  const time = Date.parse(revealAt ?? '');
  return Number.isNaN(time) || time <= now;
}
