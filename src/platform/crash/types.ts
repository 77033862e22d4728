export type ReportDetails = {
  level?: 'error' | 'warning' | 'info';
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
};

export type CrashReports = {
  /** Takes an error or a message; never throws. */
  report: (problem: unknown, details?: ReportDetails) => void;
  /** Whether the run before this one ended in a crash. */
  crashedLastRun: () => Promise<boolean>;
};
