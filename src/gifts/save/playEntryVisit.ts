import { isScreenCovered } from '@/app/screen/moments/momentHolds';
import { pageDirection } from '@/data/items/place/pageDirection';
import { newTreasure, treasureItemId, withTreasure } from '@/data/items/treasures/treasure';
import { endEditingOnSave } from '@/editor/chrome/endEditingOnSave';
import type { EntryScreen } from '@/editor/parts/EntryScreen';
import { loadTreasureTexts } from '@/gifts/labels/treasureTexts';
import type { GiftVisit } from '@/gifts/ledger/giftLedger';
import { giftFoundInSetAfter, giftSetCompletion } from '@/gifts/ledger/giftRules';
import { placeGiftVisit } from '@/gifts/ledger/giftVisitWrites';
import { playGiftVisit } from '@/gifts/visit/playGiftVisit';
import { giftAnnounceMessage } from '@/gifts/visit/visitTexts';
import { roomState } from '@/room/state/roomState';
import type { I18n } from '@/ui/locale/i18n';
import { findSpotOnPage, type SpotOnPage } from './spot/findSpotOnPage';
import { treasurePositionAt } from './spot/pickGiftSpot';

type Context = {
  screen: EntryScreen;
  i18n: I18n;
  reduceMotion: boolean;
  isLeaving: () => boolean;
  stillHere: () => boolean;
};

/** Lets a friend walk onto the page of an open entry and leave its treasure there. */
export async function playEntryVisit(visit: GiftVisit, context: Context): Promise<boolean> {
  const { screen, i18n, reduceMotion, isLeaving, stillHere } = context;
  const { entry, gift, motion, paper, pageTheme, coveredHeight } = screen;
  const { ledger } = roomState.get();
  const texts = await loadTreasureTexts(i18n.locale).catch(() => null);
  const written = () => {
    const { title, body } = entry.fields.get();
    return title + body;
  };
  const before = written();
  const rtl = pageDirection() === 'rtl';
  const dark = pageTheme === 'dark';
  let found: SpotOnPage | null = null;
  let storing: Promise<void> | undefined;

  async function store() {
    // Until then it waits in the mailbox.
    if ((await entry.save({})) !== 'failed') placeGiftVisit(visit.id);
  }

  endEditingOnSave(entry.page(), {});
  const hasCome = await playGiftVisit({
    handle: { key: gift, motion },
    visitId: visit.id,
    rtl,
    dark,
    reduceMotion,
    announce: texts ? giftAnnounceMessage(i18n, texts, visit) : '',
    stillHere: () => stillHere() && written() === before && !isScreenCovered(),
    async spot() {
      found = await findSpotOnPage(screen, visit, rtl);
      return found;
    },
    commit(spot) {
      if (!found) return;
      const treasure = newTreasure(
        { ...visit, visit: visit.id },
        {
          position: treasurePositionAt(spot, found.pageBox, rtl),
          rotation: spot.tilt,
          authoredContentWidth: found.pageBox.width,
          authoredDirection: pageDirection(),
        },
      );
      if (entry.changePageItems((items) => withTreasure(items, treasure))) storing = store();
    },
    showToast: () => !isLeaving(),
    toast: {
      friend: visit.friend,
      treasure: visit.treasure,
      entryDate: new Date(),
      found: giftFoundInSetAfter(ledger, visit),
      completion: giftSetCompletion(ledger, visit),
      dark,
      bottom: coveredHeight,
      reveal: () => paper.showItem(treasureItemId(visit.id)),
    },
  });
  await storing;
  return hasCome;
}
