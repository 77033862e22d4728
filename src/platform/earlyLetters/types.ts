/** What the user did to the text behind which the caret stands: letters taken back, then letters typed. */
type Typing = { erased: number; letters: string };

type WaitingText = {
  write: (typing: Typing) => Promise<unknown>;
  /**
   * From here on the keys are the text's; what it is still given to write comes before what they type. Ends once the text
   * has asked for them.
   */
  takeKeys: () => Promise<unknown>;
};

export type EarlyLetters = {
  /** Takes the keys from now on, for a text that is only about to open: there its ticket fetches them. */
  listen: (ticket?: number) => number | undefined;
  /** The text won't open. */
  giveUp: (ticket: number | undefined) => void;
  /**
   * Hands over what is typed, in order, until the user pauses: then the text takes the keys. Tells whether it must still
   * be given the focus.
   */
  handOver: (ticket: number | undefined, text: WaitingText) => Promise<boolean>;
};
