import { aboutMeRecord } from '../record/heldAboutMe';
import { listLiveAboutMeLinks, listLiveAboutMeStars } from '../stars/aboutMeStarsDb';
import { type AboutMeWorld, buildWorld } from './buildWorld';

/** Rejects when something can't be read: half a sky would be taken for the whole one. */
export async function readWorld(): Promise<AboutMeWorld> {
  const [stars, links, record] = await Promise.all([
    listLiveAboutMeStars(),
    listLiveAboutMeLinks(),
    aboutMeRecord.read(),
  ]);
  return buildWorld({ stars, links, record });
}
