/** What the user did to the text behind which the caret stands: letters taken back, then letters typed. */
export type Typing = { erased: number; letters: string };

export type WaitingText = {
  write: (typing: Typing) => Promise<unknown>;
  takeKeys: () => void;
  /** Called once it has the keys, with what still came before them. */
  writeLate: (typing: Typing) => void;
};

export type EarlyLetters = {
  /** Takes the keys from now on, for a text that is only about to open. */
  listen: () => void;
  /**
   * Hands over what is typed, in order, until the user pauses: then the text takes the keys. False when another text is
   * wanted by then.
   */
  handOver: (text: WaitingText) => Promise<boolean>;
};
