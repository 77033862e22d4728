import { biometrics, type BiometricResult } from '@/platform/biometrics';

export const isBiometricAvailable = (): Promise<boolean> => biometrics.isAvailable();

/** Asks for a face or a fingerprint, or for the device's own code. */
export const promptBiometric = (texts: {
  promptMessage: string;
  cancelLabel: string;
}): Promise<BiometricResult> => biometrics.prompt(texts);
