export type ConsentTypes = {
  ad_storage: boolean;
  ad_user_data: boolean;
  ad_personalization: boolean;
  analytics_storage: boolean;
};

type ScreenView = { screen_name: string; screen_class: string };

export type Analytics = {
  logEvent: (name: string, params: Record<string, string | number>) => Promise<void>;
  logScreenView: (view: ScreenView) => Promise<void>;
  /** Null clears the property. */
  setUserProperty: (name: string, value: string | null) => Promise<void>;
  setConsent: (consent: ConsentTypes) => Promise<void>;
  appInstanceId: () => Promise<string | null>;
};
