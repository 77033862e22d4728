export type Biometrics = {
  /** Whether the user has set up a fingerprint or a face on this device. */
  isAvailable: () => Promise<boolean>;
  /** Also lets the user fall back to the device's own lock. */
  prompt: (texts: { promptMessage: string; cancelLabel: string }) => Promise<{ success: boolean }>;
};
