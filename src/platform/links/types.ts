export type Links = {
  /** The app link that started the app. */
  launchLink: () => Promise<string | null>;
  /** App links that reach the running app. */
  subscribe: (listener: (link: string) => void) => () => void;
  /** Opens an address outside the app; rejects when nothing can open it. */
  open: (address: string) => Promise<void>;
  /** Opens the app's page in the system settings; answers whether there is one. */
  openSettings: () => Promise<boolean>;
};
