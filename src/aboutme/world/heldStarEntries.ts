import { createTableView } from '@/data/db/createTableView';
import { listStarEntries, type StarEntry } from '../stars/aboutMeStarsDb';

/** Which entries are about which stars. */
export const heldStarEntries = createTableView<readonly StarEntry[]>(
  ['about_me_note_link', 'about_me_star'],
  listStarEntries,
  [],
);
