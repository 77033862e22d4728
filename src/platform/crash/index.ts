import type { CrashReports } from './types';

export type { CrashReports, ReportDetails } from './types';

const PRINT = { error: console.error, warning: console.warn, info: console.info };

/** No reporting service is connected: reports stay in the console. */
export const crash: CrashReports = {
  report: (problem, { level = 'error', tags = {}, extra = {} } = {}) => PRINT[level](problem, tags, extra),
  breadcrumb: ({ level, message, data }) => PRINT[level](message, data),
  // The console needs no name.
  nameInstallation: () => undefined,
  crashedLastRun: async () => false,
};
