/** Whether this is a preview build for testers. Set when the app is built. */
export const isQaBuild = () => process.env.EXPO_PUBLIC_QA_BUILD === 'true';
