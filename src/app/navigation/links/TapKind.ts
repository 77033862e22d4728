import type { NavigationRef } from '@/app/navigation/routes';
import type { RemoteGetters } from '@/app/remote/remoteGetters';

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
