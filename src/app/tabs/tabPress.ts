import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StackActions } from '@react-navigation/native';
import { openNewNote } from '@/app/screen/entry/openNewNote';
import { openEditorPane } from '@/app/screen/wide/openEditorPane';
import { folderToWriteIn } from '@/journals/folders/choose/chosenFolder';

type Navigation = BottomTabBarProps['navigation'];
type Route = BottomTabBarProps['state']['routes'][number];

/** True when a listener of the tab has taken the press for itself. */
export const isPressTaken = (navigation: Navigation, route: Route) =>
  navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true }).defaultPrevented;

/** An open tab hears of the press too: its list may want to scroll up. */
export function pressTab(navigation: Navigation, route: Route, focused: boolean) {
  if (!isPressTaken(navigation, route) && !focused) navigation.navigate(route.name, route.params);
}

export function longPressTab(navigation: Navigation, route: Route) {
  navigation.emit({ type: 'tabLongPress', target: route.key });
}

/** In wide windows the tabs stay in use while an entry is open. */
export function leaveEntry(navigation: Navigation) {
  if (openEditorPane.get()) navigation.dispatch(StackActions.popTo('DrawerRoute'));
}

/** While the journals are open, the entry goes into the folder that they show. */
export function writeEntry(navigation: Navigation, { routes, index }: BottomTabBarProps['state']) {
  const isAtJournals = routes[index]?.name === 'MyJournals';
  openNewNote(navigation, { groupId: isAtJournals ? folderToWriteIn() : undefined });
}
