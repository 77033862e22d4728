import { firstFields } from '@/editor/entry/entryFields';
import type { EntryFields } from '@/editor/entry/OpenEntry';
import { type KeptSave, keptSaves } from './keptSaves';

type Unsaved = Pick<KeptSave, 'write' | 'changed' | 'savedBody' | 'writingBody'>;

type Options = {
  /** Without one, nothing is kept. */
  uniqueId: string | null;
  fields: () => EntryFields;
  storedPageItems: () => string | null;
  /** Null when all is written. */
  unsaved: () => Unsaved | null;
};

/** Keeps the words of an open entry apart from it, for as long as they can't be written there. */
export function createWordKeeper({ uniqueId, fields, storedPageItems, unsaved }: Options) {
  function keep({ write, changed, savedBody, writingBody }: Unsaved) {
    if (!uniqueId) return;
    const first = firstFields(fields());
    const { id } = fields();
    const itemsBefore = storedPageItems();
    void keptSaves.keep({ uniqueId, id, write, changed, first, savedBody, writingBody, itemsBefore });
  }
  return {
    keep,
    keepUnsaved: () => {
      const words = unsaved();
      if (words) keep(words);
    },
    drop() {
      if (uniqueId && keptSaves.all()[uniqueId]) void keptSaves.drop(uniqueId);
    },
  };
}
