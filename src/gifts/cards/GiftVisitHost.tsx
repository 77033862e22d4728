import type { NavigationRef } from '@/app/navigation/routes';
import { useMilestoneMomentHold } from '@/app/screen/moments/momentHolds';
import { openTreasureBook } from '@/gifts/book/openTreasureBook';
import { closeGiftCard, useGiftVisitState } from '@/gifts/visit/giftVisitStore';
import { GiftVisitCard } from './GiftVisitCard';

/** Lies over all screens: what a visit leaves behind when it is over. Nothing else is celebrated meanwhile. */
// TODO: the toast that opens the card.
export function GiftVisitHost({ navigationRef }: { navigationRef: NavigationRef }) {
  const { playing, toast, card } = useGiftVisitState();
  useMilestoneMomentHold(playing || toast !== null || card !== null);
  const openBook = () => {
    closeGiftCard();
    if (navigationRef.isReady()) openTreasureBook?.(navigationRef, 'toast');
  };
  return (
    <GiftVisitCard
      card={card && { ...card, visit: card }}
      onClose={closeGiftCard}
      onOpenBook={openTreasureBook ? openBook : undefined}
      testID="gift-treasure-card"
    />
  );
}
