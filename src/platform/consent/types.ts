export type ConsentStatus = 'required' | 'notRequired' | 'obtained' | 'unknown';

export type ConsentService = {
  /**
   * Resolves to the status from earlier runs. If `isSettled` is true, data may be processed according to that status.
   */
  info: () => Promise<{ isSettled: boolean; status: ConsentStatus }>;
  update: () => Promise<{ isFormAvailable: boolean; status: ConsentStatus }>;
  gdprApplies: () => Promise<boolean>;
  /** Resolves once the user has answered. */
  showForm: () => Promise<void>;
  choices: () => Promise<{
    storeOnDevice: boolean;
    createAdsProfile: boolean;
    selectPersonalisedAds: boolean;
  }>;
};
