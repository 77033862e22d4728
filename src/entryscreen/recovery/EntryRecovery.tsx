import type { EntryScreen } from '@/editor/parts/EntryScreen';
import { NoteRecoveryCard } from './NoteRecoveryCard';
import { useRecovery } from './useRecovery';

/** Offers to restore text that was lost when the entry was last edited. */
export function EntryRecovery({ entry, pageTheme, style }: EntryScreen) {
  const { savedAt, restore, dismiss } = useRecovery(entry);
  return (
    savedAt && (
      <NoteRecoveryCard
        savedAt={savedAt}
        theme={pageTheme}
        onRestore={restore}
        onDismiss={dismiss}
        style={style}
      />
    )
  );
}
