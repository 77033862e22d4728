import type { NavigationRef } from '@/app/navigation/routes';
import type { RemoteGetters } from '@/app/remote/remoteGetters';
import { recapTap } from '@/recap/host/recapTap';
import { RECAP_DATA_TYPE } from '@/recap/host/syncRecapPushes';
import { commentTap } from '@/universe/comments/commentTap';
import { DAILY_REMINDER_DATA_TYPE } from '../reminders/queuedReminders';
import { villageLikes, villageVisit } from './villageTaps';

/** What the notification carries; its "type" tells the kind. */
export type TapData = Readonly<Record<string, string>>;
type App = {
  remote: RemoteGetters;
  navigationRef: NavigationRef;
  /** Goes back to a screen that is open already. */
  popTo: (screen: string, params: object) => void;
};

export type TapKind = {
  /** Reported with each tap. */
  event?: string;
  /** Leads on, as soon as no lock is in the way. */
  open?: (data: TapData, app: App) => void;
  /** For pushes that also show over the open app, as copies on this channel; `onArrival` hears of them at once. */
  inFront?: { channelId: string; onArrival: () => void };
};

/** What taps on notifications do: one line a type. */
const TAP_KINDS: Readonly<Record<string, TapKind>> = {
  [DAILY_REMINDER_DATA_TYPE]: { event: 'daily_reminder_opened' },
  nollo_comment: commentTap,
  village_feeling: villageVisit,
  village_gift: villageVisit,
  village_likes: villageLikes,
  [RECAP_DATA_TYPE]: recapTap,
};

const kinds = new Map(Object.entries(TAP_KINDS));
export const tapKindOf = ({ type = '' }: TapData): TapKind | undefined => kinds.get(type);
