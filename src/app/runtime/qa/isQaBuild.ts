/** Whether this is a preview build for testers; a setting of the build. */
export const isQaBuild = () => process.env.EXPO_PUBLIC_QA_BUILD === 'true';
