import { createStore } from '@/app/runtime/store';
import { newThanksDraft } from '../store/thanksNotes';

/** The note being written. It waits here while the composer is closed, and is gone with the app. */
export const thanksDraft = createStore(newThanksDraft());

export const setThanksDraftText = (text: string) =>
  thanksDraft.set((draft) => (draft.text === text ? draft : { ...draft, text }));

/** For words that have lost their note. */
export const addToThanksDraft = (words: string) =>
  setThanksDraftText([thanksDraft.get().text, words].filter((text) => text.trim() !== '').join('\n\n'));

export const resetThanksDraft = () => thanksDraft.set(newThanksDraft());
