import { createStore } from '@/app/runtime/store';

/** Another number whenever something has changed by which the reminders go. */
export const reminderChanges = createStore(0);

/** Has the reminders scheduled anew. */
export const remindersChanged = () => reminderChanges.set((count) => count + 1);
