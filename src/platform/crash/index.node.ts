import type { CrashReports } from './types';

/** Silent, since tests provoke failures; they spy on `report`. */
export const crash: CrashReports = {
  report: () => undefined,
  breadcrumb: () => undefined,
  nameInstallation: () => undefined,
  crashedLastRun: async () => false,
};
