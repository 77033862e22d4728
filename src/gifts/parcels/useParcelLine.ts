import { useEffect, useEffectEvent } from 'react';
import { useMailboxGiftLine } from '@/room/cat/timing/useMailboxGiftLine';
import type { ScreenNavigation } from '@/room/cat/timing/screenNavigation';
import { useSettings } from '@/ui/locale/SettingsContext';
import { parcelLineText } from './giftParcel';
import { useWaitingParcel } from './useWaitingParcel';

type Options = { canSpeak: boolean; navigation: ScreenNavigation; lifetimeMs: number };

/** The cat has noticed that a parcel waits. */
export function useParcelLine({ canSpeak, navigation, lifetimeMs }: Options) {
  const { i18n } = useSettings();
  const parcel = useWaitingParcel();
  const { line, dismiss } = useMailboxGiftLine({
    waiting: parcel !== null,
    canSpeak,
    text: () => (parcel ? parcelLineText(i18n, parcel) : ''),
    navigation,
  });
  const isShown = line !== null;
  const runOut = useEffectEvent(dismiss);
  useEffect(() => {
    if (!isShown) return undefined;
    const timer = setTimeout(runOut, lifetimeMs);
    return () => clearTimeout(timer);
  }, [isShown, lifetimeMs]);
  return { line, dismiss };
}
