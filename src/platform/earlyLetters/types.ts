export type EarlyLetters = {
  /** Takes the keys from now on, for a text that is only about to open. */
  listen: () => void;
  /** Hands over what was typed meanwhile, in order, and ends once nothing is left. */
  handOver: (write: (letters: string) => Promise<unknown>) => Promise<void>;
};
