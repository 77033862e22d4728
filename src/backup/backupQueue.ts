import { createQueue } from '@/base/runtime/waiting/createQueue';

/** Runs one backup or restore at a time. If two ran at once, one would look like a backup from another device. */
export const backupQueue = createQueue();
