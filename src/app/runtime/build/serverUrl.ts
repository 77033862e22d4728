/** Without trailing slash. Empty where the server itself serves the app. */
const PRODUCTION_SERVER_URL = process.env.EXPO_PUBLIC_SERVER_URL ?? '';

export const getServerUrl = () => PRODUCTION_SERVER_URL;
