import { data } from './en/data';
import { editor } from './en/editor';
import { journals } from './en/journals';
import { kit } from './en/kit';
import { lock } from './en/lock';
import { settings } from './en/settings';
import { shell } from './en/shell';
import { stickernames } from './en/stickernames';

/** What is said with the first screen. A browser loads the others behind it. */
export const englishAtStart = {
  ...shell,
  ...data,
  ...kit,
  ...editor,
  ...journals,
  ...stickernames,
  ...settings,
  ...lock,
} as const;
