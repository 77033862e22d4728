type Letter = { to: string[]; subject?: string; body?: string };

/** Opens the user's mail program on a new letter; rejects when there is none. */
export type WriteMail = (letter: Letter) => Promise<void>;
