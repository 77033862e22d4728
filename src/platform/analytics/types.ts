export type ConsentMap = {
  ad_storage: boolean;
  ad_user_data: boolean;
  ad_personalization: boolean;
  analytics_storage: boolean;
};

export type Analytics = {
  logEvent: (name: string, params: Record<string, string | number>) => Promise<void>;
  logScreenView: (view: { screen_name: string; screen_class: string }) => Promise<void>;
  setUserId: (id: string | null) => Promise<void>;
  setUserProperty: (name: string, value: string | null) => Promise<void>;
  setConsent: (consent: ConsentMap) => Promise<void>;
  appInstanceId: () => Promise<string | null>;
};
