export class TimeoutError extends Error {
  override name = 'TimeoutError';
  code = 'timeout';

  constructor(label: string, ms: number) {
    super(`${label} timed out after ${ms}ms`);
  }
}

/** Rejects after the timeout. The operation itself continues, but its result is ignored. */
export async function withTimeout<T>(promise: Promise<T>, ms: number, label: string): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new TimeoutError(label, ms)), ms);
  });
  try {
    return await Promise.race([promise, limit]);
  } finally {
    clearTimeout(timer);
  }
}
