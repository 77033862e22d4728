/** Whether testers may turn features on and off. Set when the app is built. */
export const qaOverridesAllowed = () => process.env.EXPO_PUBLIC_QA_OVERRIDES === 'true';
