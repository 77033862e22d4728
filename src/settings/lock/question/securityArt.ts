import { lockArt } from '@/ui/art/lock.generated';

export const SECURITY_ART = {
  setup: lockArt['nollo/nollo-security-key'],
  verify: lockArt['nollo/nollo-security-thinking'],
  error: lockArt['nollo/nollo-security-error'],
};
