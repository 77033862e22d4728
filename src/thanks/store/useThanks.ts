export type ThanksNote = { id: number; localDate: string; text: string };

const NO_NOTES: readonly ThanksNote[] = [];

/** The notes in the thanks jar. */
// TODO: keep the thanks notes.
export const useThanks = () => ({ notes: NO_NOTES });
