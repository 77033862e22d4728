import { aboutMeRecord } from '@/data/aboutme/aboutMeRecordStore';
import { listLiveAboutMeLinks, listLiveAboutMeStars } from '../stars/aboutMeStarsDb';
import { type AboutMeWorld, buildWorld } from './buildWorld';

/** Rejects if anything can't be read, since callers would mistake a partial sky for the whole one. */
export async function readWorld(): Promise<AboutMeWorld> {
  const [stars, links, record] = await Promise.all([
    listLiveAboutMeStars(),
    listLiveAboutMeLinks(),
    aboutMeRecord.read(),
  ]);
  return buildWorld({ stars, links, record });
}
