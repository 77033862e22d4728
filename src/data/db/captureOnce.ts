import { crash, type ReportDetails } from '@/platform/crash';

const reportedErrors = new WeakSet<object>();
const reportedKeys = new Set<string>();

/** An error that is reported where it happened and thrown on is sent once. */
export function captureOnce(error: unknown, details: ReportDetails) {
  if (typeof error === 'object' && error !== null) {
    if (reportedErrors.has(error)) return;
    reportedErrors.add(error);
  }
  crash.report(error, details);
}

/** Sends a message once for each key and run; `sampleRate` is the share of runs that send it. */
export function captureMessageOnce(
  key: string,
  message: string,
  details: ReportDetails,
  { sampleRate = 1 }: { sampleRate?: number } = {},
) {
  if (reportedKeys.has(key)) return;
  reportedKeys.add(key);
  if (Math.random() < sampleRate) crash.report(message, details);
}

export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));
