import { aboutMeRecord } from '../record/heldAboutMe';
import { listLiveAboutMeStarBranches } from '../stars/aboutMeStarsDb';
import type { AboutMeEntryStar } from './AboutMeEntryStar';
import { buildWorld } from './buildWorld';
import { entryStarOf } from './views';

/** The stars of an entry, in the order in which they were linked, then the one that it is being written for. */
export async function readEntryStars(
  entryId: string | null,
  pendingId: string | null,
): Promise<AboutMeEntryStar[]> {
  const { ids, stars } = await listLiveAboutMeStarBranches(entryId, pendingId);
  if (ids.length === 0) return [];
  const world = buildWorld({ stars, links: [], record: await aboutMeRecord.read() });
  return ids.flatMap((id) => entryStarOf(world, id) ?? []);
}
