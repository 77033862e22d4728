import type { Store } from '@/app/runtime/store';
import { database } from '@/data/db/database';
import type { SaveResult } from '@/editor/save/EditorSnapshot';
import { crash } from '@/platform/crash';
import type { EntryFields } from './OpenEntry';

type Prompt = Pick<EntryFields, 'promptId' | 'promptText'>;

type Options = {
  fields: Store<EntryFields>;
  stored: Prompt;
  /** Writes it beside the saves of the whole entry. */
  write: (store: () => Promise<unknown>) => Promise<SaveResult>;
  onStored: () => void;
};

/** The question that an entry answers. */
export function createPromptField({ fields, stored, write, onStored }: Options) {
  let inRow = promptOf(stored);
  return {
    /** The entry's first write has taken it along. */
    wasInserted(prompt: Prompt) {
      inRow = promptOf(prompt);
    },
    /** Writes the one that is shown by then. */
    async store(): Promise<SaveResult> {
      let tried = inRow;
      const result = await write(async () => {
        const { id } = fields.get();
        tried = promptOf(fields.get());
        if (id === null || tried.promptId === inRow.promptId) return;
        if (!(await writePrompt(id, inRow.promptId, tried))) return;
        inRow = tried;
        onStored();
      });
      // Unless another one was chosen since.
      if (result === 'failed' && fields.get().promptId === tried.promptId)
        fields.set((current) => ({ ...current, ...inRow }));
      return result;
    },
  };
}

const promptOf = ({ promptId, promptText }: Prompt): Prompt => ({ promptId, promptText });

/** False when the entry has got another prompt elsewhere. */
async function writePrompt(id: number, before: string | null, { promptId, promptText }: Prompt) {
  if (!promptId || !promptText) await database.clearNotePrompt(id);
  else if (!before) await database.setNotePrompt(id, promptId, promptText);
  else if (!(await database.replaceNotePrompt(id, before, promptId, promptText))) {
    const tags = { component: 'createPromptField', function: 'store' };
    crash.report(new Error('replaceNotePrompt found another question'), { tags });
    return false;
  }
  return true;
}
