import type { NoteRow } from '@/data/db/types';
import { pageItemKind } from '@/data/items/pageItem';
import { recordEntries } from '@/data/items/record/pageItemsInRecord';
import type { PageItem } from '@/data/items/types';
import { stickyNoteContentOf, withChecklist } from '@/data/items/words/stickyNote';
import { textBoxContentOf } from '@/data/items/words/textBox';
import { formatVoiceTime, voiceNoteContentOf } from '@/data/items/words/voiceNote';
import type { I18n } from '@/ui/locale/i18n';

/** What was written or said on an entry's page, to show where its text has no words. */
export const wordsOnPage = ({ image_path }: Pick<NoteRow, 'image_path'>, i18n: I18n): string =>
  recordEntries(image_path)
    .flatMap((item) => wordsOf(item, i18n))
    .map((words) => words.trim())
    .filter(Boolean)
    .join('\n');

function wordsOf(item: PageItem, { t }: I18n): string[] {
  switch (pageItemKind(item)) {
    case 'stickyNote': {
      const { title, text } = withChecklist(stickyNoteContentOf(item), false);
      return [title, text];
    }
    case 'textBox':
      return [textBoxContentOf(item).text];
    case 'voiceNote':
      return [`${t('addMenu.voiceNote')} ${formatVoiceTime(voiceNoteContentOf(item).durationMs)}`];
    default:
      return [];
  }
}
