import type { ComponentType } from 'react';
import { ConsentManager } from '@/app/analytics/consent/ConsentManager';
import { EntriesHost } from '@/data/entries/EntriesHost';
import { KeptSavesHost } from '@/editor/save/kept/KeptSavesHost';
import { AlertHost } from '@/ui/modal/AlertHost';
import type { NavigationRef } from '@/app/navigation/routes';
import { ScreensAtHand } from '@/app/navigation/ScreensAtHand';
import { lazyHost } from '@/app/screen/loading/lazyHost';
import { AppLifecycleManager } from './lifecycle/AppLifecycleManager';
import { StorageTroubles } from './StorageTroubles';
import { ReviewRequests } from './review/ReviewRequests';
import { ToastHost } from './toasts/ToastHost';

type Host = ComponentType<{ navigationRef: NavigationRef }>;

/** What stands beside the screens for the whole run, or lies over them: one line a host. What can wait is lazy. */
export const ROOT_HOSTS: readonly Host[] = [
  EntriesHost,
  ConsentManager,
  AppLifecycleManager,
  ReviewRequests,
  ScreensAtHand,
  ToastHost,
  StorageTroubles,
  AlertHost,
  KeptSavesHost,
  lazyHost(async () => (await import('@/account/signin/AccountPickerHost')).AccountPickerHost),
  lazyHost(
    async () => (await import('@/account/deletion/AccountDeletionPromptHost')).AccountDeletionPromptHost,
  ),
  lazyHost(async () => (await import('@/account/backup/auto/AutoBackupHost')).AutoBackupHost),
  lazyHost(async () => (await import('@/account/referral/ReferralHost')).ReferralHost),
  lazyHost(async () => (await import('@/account/invite/reward/ReferralRewardHost')).ReferralRewardHost),
  lazyHost(async () => (await import('@/room/state/RoomHost')).RoomHost),
  lazyHost(async () => (await import('@/room/sounds/SoundMixerHost')).SoundMixerHost),
  lazyHost(async () => (await import('@/stickers/store/StickersHost')).StickersHost),
  lazyHost(async () => (await import('@/room/coins/WriteExtraToastHost')).WriteExtraToastHost),
  lazyHost(async () => (await import('@/room/milestones/reveal/MilestoneMomentHost')).MilestoneMomentHost),
  lazyHost(async () => (await import('@/streaks/background/StreakHost')).StreakHost),
  lazyHost(async () => (await import('@/streaks/popup/StreakPopupHandOffHost')).StreakPopupHandOffHost),
  lazyHost(async () => (await import('@/journals/album/AlbumThumbsAhead')).AlbumThumbsAhead),
  lazyHost(async () => (await import('@/sync/host/SyncHost')).SyncHost),
  lazyHost(async () => (await import('@/moods/prompts/WritingPromptsHost')).WritingPromptsHost),
  lazyHost(async () => (await import('@/settings/icon/AppIconHost')).AppIconHost),
  lazyHost(async () => (await import('@/notify/NotifyHost')).NotifyHost),
];
