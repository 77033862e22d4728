import { useStore } from '@/app/runtime/useStore';
import { createTableView } from '@/data/db/createTableView';
import { useHeldJson } from '@/data/store/useHeld';
import { aboutMeRecord } from '../record/heldAboutMe';
import { listLiveAboutMeLinks, listLiveAboutMeStars, listStarEntries } from '../stars/aboutMeStarsDb';
import { type AboutMeWorld, buildWorld } from './buildWorld';

type Stars = Pick<Parameters<typeof buildWorld>[0], 'stars' | 'links'>;

const heldStars = createTableView<Stars>(
  ['about_me_star', 'about_me_link'],
  async () => {
    const [stars, links] = await Promise.all([listLiveAboutMeStars(), listLiveAboutMeLinks()]);
    return { stars, links };
  },
  { stars: [], links: [] },
);

/** The whole sky, and each change of it; null until it has been read. */
export function useAboutMeWorld(): AboutMeWorld | null {
  const { loaded, value: stored } = useStore(heldStars);
  const record = useHeldJson(aboutMeRecord);
  return loaded && record.loaded ? buildWorld({ ...stored, record: record.value }) : null;
}

const heldEntries = createTableView(
  ['about_me_note_link'],
  listStarEntries,
  new Map<string, readonly string[]>(),
);

/** The `unique_id`s of a star's entries, each once; null until they have been read. */
export function useStarEntryIds(starId: string | null): readonly string[] | null {
  const { loaded, value } = useStore(heldEntries);
  return loaded ? (value.get(starId ?? '') ?? NO_ENTRIES) : null;
}

const NO_ENTRIES: readonly string[] = [];
