import type { Navigation } from '@/app/navigation/routes';
import { capture } from '@/app/analytics/capture';
import type { FriendId } from '@/gifts/catalogue/friends';

type Navigates = Pick<Navigation, 'navigate'>;

/** Goes back to a book that is open already. */
export function openTreasureBook(navigation: Navigates, source: 'toast' | 'library_shelf' | 'page'): void {
  capture('gift_book_opened', { source });
  navigation.navigate('TreasureBook', { screen: 'TreasureBookOverview', pop: true }, { pop: true });
}

export const openTreasureAlbum = (navigation: Navigates, friend: FriendId): void =>
  navigation.navigate('TreasureAlbum', { friend });

/** From an album to the covers, and from the covers out of the book. A second press does nothing. */
export function closeTreasureBookPage(navigation: Pick<Navigation, 'goBack' | 'isFocused'>): void {
  if (navigation.isFocused()) navigation.goBack();
}
