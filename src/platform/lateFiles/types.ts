/**
 * A browser fetches the app file by file, and may lose its connection on the way. What was cut off comes by itself
 * once the connection is back.
 */
export type LateFiles = {
  /** Tells the user of a lost connection until the returned function is called: something they look at isn't there. */
  showWaiting: () => () => void;
  /** Keeps all that has come until now: the app then opens without a connection. */
  keep: () => Promise<void>;
};
