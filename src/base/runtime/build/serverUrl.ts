/** Has no trailing slash. Empty if the server also serves the app. */
const PRODUCTION_SERVER_URL = process.env.EXPO_PUBLIC_SERVER_URL ?? '';

export const getServerUrl = () => PRODUCTION_SERVER_URL;
