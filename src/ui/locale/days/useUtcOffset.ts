import { useEveryMinute } from '@/app/runtime/useEveryMinute';

/** The minutes between local and universal time. As a key, it draws times of day anew for those who travel. */
export const useUtcOffset = (): number => useEveryMinute(() => new Date().getTimezoneOffset());
