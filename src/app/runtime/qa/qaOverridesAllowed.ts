/** Whether testers may switch features on and off; a setting of the build. */
export const qaOverridesAllowed = () => process.env.EXPO_PUBLIC_QA_OVERRIDES === 'true';
