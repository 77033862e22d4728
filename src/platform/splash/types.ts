/** The picture that covers the start until the app asks to hide it. */
export type Splash = { hide: () => Promise<void> };
