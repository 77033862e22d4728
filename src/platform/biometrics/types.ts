/** "user_cancel" when the user has thought better of it. */
export type BiometricResult = { success: true } | { success: false; error: string };

export type Biometrics = {
  /** Whether apps can ask for the device's lock at all. */
  isOffered: boolean;
  /** Whether the user has set up a fingerprint or a face on this device. */
  isAvailable: () => Promise<boolean>;
  /** Also lets the user fall back to the device's own lock. */
  prompt: (texts: { promptMessage: string; cancelLabel: string }) => Promise<BiometricResult>;
};
