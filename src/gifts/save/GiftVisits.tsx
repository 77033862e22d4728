import { useEffect, useEffectEvent, useRef } from 'react';
import { withTimeout } from '@/app/runtime/waiting/withTimeout';
import { useJournalV2ForVisit } from '@/editor/chrome/useJournalV2';
import { giftSaveOf } from '@/editor/entry/giftSaveOf';
import type { EntryScreen } from '@/editor/parts/EntryScreen';
import { useEntryHold } from '@/editor/parts/useEntryHold';
import { CutsceneStageHost } from '@/gifts/visit/stage/CutsceneStageHost';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { useSettings } from '@/ui/locale/SettingsContext';
import type { PlayVisit } from './createEntryGifts';

/** Leaving waits no longer for a friend. */
const GIFT_LEAVE_WAIT_CAP_MS = 15_000;

const loadVisits = () => import('./playEntryVisit');

/** Friends come once Done is pressed, or at the latest before the entry closes. */
export function GiftVisits(screen: EntryScreen) {
  const { entry, gift, holds } = screen;
  const { i18n } = useSettings();
  const reduceMotion = usePrefersReducedMotion();
  const isPage = useJournalV2ForVisit();
  const isHere = useRef(true);

  const play = useEffectEvent<PlayVisit>(async (visit, { isLeaving }) => {
    const { playEntryVisit } = await loadVisits();
    const stillHere = () => isHere.current;
    return playEntryVisit(visit, { screen, i18n, reduceMotion, isLeaving, stillHere });
  });
  useEffect(() => {
    isHere.current = true;
    const close = isPage ? gift.openStage((...visit) => play(...visit)) : undefined;
    return () => {
      isHere.current = false;
      close?.();
    };
  }, [gift, isPage]);

  const saved = () => giftSaveOf(entry.fields.get());
  async function storeAndPlay() {
    if ((await entry.save({ read: 'held', log: true, kind: 'leave' })) === 'failed') return;
    await gift.playBeforeLeave(saved());
  }
  useEntryHold(holds, {
    afterDone: (tellSaved) => gift.onSaveTapped(saved(), tellSaved),
    onLeave: () => gift.onLeave(),
    beforeLeave: (way) =>
      way === 'back' && gift.mayComeBeforeLeaving(saved())
        ? withTimeout(storeAndPlay(), GIFT_LEAVE_WAIT_CAP_MS, 'A friend')
        : null,
  });
  return <CutsceneStageHost owner={gift} />;
}
