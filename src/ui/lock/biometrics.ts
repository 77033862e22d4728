import { biometrics, type BiometricResult } from '@/platform/biometrics';

export const isBiometricAvailable = (): Promise<boolean> => biometrics.isAvailable();

/** Asks for a face, a fingerprint or the device's passcode. */
export const promptBiometric = (texts: {
  promptMessage: string;
  cancelLabel: string;
}): Promise<BiometricResult> => biometrics.prompt(texts);
