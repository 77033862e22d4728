import { useEffect } from 'react';
import { appDownloads } from '@/platform/appDownloads';

/** Reports that something visible on the screen is still waiting for one of the app's files. */
export function useReportWaitingForFile(isAwaited: boolean): void {
  useEffect(() => (isAwaited ? appDownloads.startWaiting() : undefined), [isAwaited]);
}
