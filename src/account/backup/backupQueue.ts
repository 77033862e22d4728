import { createQueue } from '@/app/runtime/waiting/createQueue';

/** One backup or restore at a time: of two at once, one would seem to come from another device. */
export const backupQueue = createQueue();
