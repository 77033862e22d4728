export type ReportDetails = {
  level?: 'error' | 'warning' | 'info';
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
};

/** What happened before a problem; reports carry the latest of them. */
type Breadcrumb = {
  category: string;
  level: 'error' | 'warning' | 'info';
  message: string;
  data?: Record<string, unknown>;
};

export type CrashReports = {
  /** Takes an error or a message; never throws. */
  report: (problem: unknown, details?: ReportDetails) => void;
  breadcrumb: (crumb: Breadcrumb) => void;
  /** Goes with every report from now on. */
  nameInstallation: (id: string) => void;
  /** Whether the run before this one ended in a crash. */
  crashedLastRun: () => Promise<boolean>;
};
