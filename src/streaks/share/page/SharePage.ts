import type { NoteExportInput } from '@/journals/export/document/NoteExportInput';
import type { ColorTheme } from '@/ui/theme/ThemeContext';

/** An entry whose first page is shared beside the streak. */
export type SharePage = {
  input: NoteExportInput;
  header: {
    weekday: string;
    notebook: { name: string; sticker: { fileName: unknown; fromServer?: boolean } | null } | null;
    theme: ColorTheme;
  };
  /** Until the page is drawn. */
  placeholderColor: string;
  isToday: boolean;
};
