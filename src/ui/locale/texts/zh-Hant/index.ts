import type { Texts } from '../Texts';
import { data } from './data';
import { editor } from './editor';
import { insights } from './insights';
import { journals } from './journals';
import { kit } from './kit';
import { moods } from './moods';
import { pageitems } from './pageitems';
import { rewards } from './rewards';
import { settings } from './settings';
import { shell } from './shell';
import { stickernames } from './stickernames';

export const zhHant: Texts = {
  ...data,
  ...editor,
  ...insights,
  ...journals,
  ...kit,
  ...moods,
  ...pageitems,
  ...rewards,
  ...settings,
  ...shell,
  ...stickernames,
};
