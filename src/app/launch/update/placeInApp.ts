import type { NavigationRef, TabRoutes } from '@/app/navigation/routes';
import type { NewEntryParams } from '@/app/screen/entry/editorRoutes';
import { entryInFront } from '@/app/screen/entry/editorsInFront';
import { openNewNote } from '@/app/screen/entry/openNewNote';
import { openNote } from '@/app/screen/entry/openNote';
import { database } from '@/data/db/database';

/** Where the user is in the app, as far as it outlives the page. */
type Place = {
  tab?: keyof TabRoutes;
  isInUniverse: boolean;
  /** The `uniqueId` of the open entry. */
  entry: string | null;
  /** What a new entry was begun with: nothing of it may be stored yet. */
  begun?: NewEntryParams;
};

type Routes = readonly { name: string; params?: object; state?: RouteTree }[];
type RouteTree = { index?: number; routes: Routes };

export function placeIn(navigation: NavigationRef): string {
  const root: RouteTree | undefined = navigation.isReady() ? navigation.getRootState() : undefined;
  const front = navigation.isReady() ? navigation.getCurrentRoute() : undefined;
  const tabs = root?.routes[0]?.state?.routes.find(({ name }) => name === 'MainTabs')?.state;
  const place = {
    tab: tabs?.routes[tabs.index ?? 0]?.name,
    isInUniverse: root?.routes.at(-1)?.name === 'UniverseStack',
    entry: entryInFront(),
    begun: front?.name === 'CreateNote' ? front.params : undefined,
  };
  return JSON.stringify(place);
}

export async function comeBackTo(stored: string, navigation: NavigationRef) {
  const { tab, isInUniverse, entry, begun }: Place = JSON.parse(stored);
  if (tab) navigation.navigate('DrawerRoute', { screen: 'MainTabs', params: { screen: tab } });
  if (isInUniverse) navigation.navigate('UniverseStack');
  const note = entry && (await database.getNoteByUniqueId(entry));
  if (note) openNote(navigation, { note });
  else if (begun) openNewNote(navigation, begun);
}
