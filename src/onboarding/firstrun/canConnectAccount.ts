import { signIn } from '@/platform/signIn';

/** Whether this device offers any way to sign in. */
export const canConnectAccount = (): boolean => signIn.google.isAvailable() || signIn.apple.isAvailable();
