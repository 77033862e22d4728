import { useEffect, useEffectEvent } from 'react';
import { useStore } from '@/app/runtime/useStore';
import { useRoomScreen } from '@/room/screen/RoomScreenContext';
import { useSettings } from '@/ui/locale/SettingsContext';
import { nextVillageGiftReplyToast } from '../gifts/nextGiftReplyToast';
import { settleVillageGiftSends } from '../gifts/sendGift';
import { pollVillageInbox } from '../inbox/pollVillageInbox';
import { LikeHeart } from '../kit/hearts';
import { neighbourName } from '../kit/villageNames';
import { villageDay } from '../rules/villageDay';
import { useVillage, type VillageState } from '../store/villageState';
import { heartNewsRecord, heartNewsStep } from './heartNews';

const DELAY_MS = 900;

/** Says in the room what friends have answered, and how many hearts the house was given. */
export function VillageNews() {
  const { quiet, showToast } = useRoomScreen();
  const { i18n } = useSettings();
  const { t } = i18n;
  const isQuiet = useStore(quiet);
  const village = useVillage();

  const tellNews = useEffectEvent(async ({ friends, profile }: VillageState) => {
    const answer = await nextVillageGiftReplyToast(friends);
    if (answer) {
      const reply = t(`village.gifts.replies.${answer.reply}`);
      return showToast(t('village.gifts.repliedToast', { name: neighbourName(i18n, answer.friend), reply }));
    }
    if (!profile) return undefined;
    const { id: profileId, likesTotal: total, heartNews, privacy } = profile;
    const isOn = heartNews && privacy !== 'only_me';
    const news = heartNewsStep(await heartNewsRecord.get(), { profileId, day: villageDay(), total, isOn });
    if (news.owed > 0)
      showToast(t('village.heartNewsToast', { count: news.owed }), undefined, {
        icon: <LikeHeart filled size={20} />,
      });
    await heartNewsRecord.set({ ...news, owed: 0 });
    return undefined;
  });
  const canTell = isQuiet && village.phase === 'ready';
  useEffect(() => {
    if (!canTell) return undefined;
    const timer = setTimeout(() => void tellNews(village), DELAY_MS);
    return () => clearTimeout(timer);
  }, [canTell, village]);

  // Coming home looks whether somebody was there.
  useEffect(() => {
    if (!isQuiet) return;
    void settleVillageGiftSends();
    void pollVillageInbox();
  }, [isQuiet]);
  return null;
}
