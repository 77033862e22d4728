import { htmlToLines } from '@/data/body/htmlToPlainText';
import type { ConflictCopyRow } from '@/data/dbsync/types';

/** The words of a version, to be put somewhere else. */
export const conflictCopyText = ({ title, body }: Pick<ConflictCopyRow, 'title' | 'body'>): string =>
  [title ?? '', htmlToLines(body ?? '')]
    .map((text) => text.trim())
    .filter(Boolean)
    .join('\n\n');
