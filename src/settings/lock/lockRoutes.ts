/** Where a page leads back to: the lock itself, or the settings. */
type WayBack = 'Password' | 'Settings';

export type PasswordResetState = 'ENTER_PASSWORD' | 'SET_NEW_PASSWORD';

/** The pages that stand both in the lock and in the settings. */
export type LockRoutes = {
  /** "login" opens the journal. */
  Password: { intent: 'login' | 'passwordEnable' | 'resetPassword' } | undefined;
  NewPassword: { routeFrom: WayBack };
  SecurityQuestionVerification: { navigateTo: WayBack };
  SecurityQuestionSetup: {
    /** Locks the journal, by the new PIN. */
    turnOnPassword: boolean;
    newPassword?: string;
    biometricAlreadySetup?: boolean;
    /** Leads back to the lock. */
    missingSecurityQuestion?: boolean;
  };
  /** Initial while the lock is being switched on. */
  BiometricSetup: { isInitialSetup?: boolean } | undefined;
};

export type LockSettingsRoutes = LockRoutes & {
  SettingsJournalLock: undefined;
  /** With a first page given, the lock is being switched on. */
  PasswordReset: { initPageState?: PasswordResetState; fromBiometricSetup?: boolean } | undefined;
};
