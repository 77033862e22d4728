import Constants from 'expo-constants';

const META_SDK_PLUGIN = 'react-native-fbsdk-next';

/** The token that the build's configuration gives the measurement SDK. */
// TODO: start the SDK with it, once a build for iPhones carries one.
export function configuredClientToken(plugins: unknown = Constants.expoConfig?.plugins): string | null {
  const entries: unknown[] = Array.isArray(plugins) ? plugins : [];
  for (const entry of entries) {
    if (!Array.isArray(entry) || entry[0] !== META_SDK_PLUGIN) continue;
    const options: { clientToken?: unknown } | undefined = entry[1];
    const token = options?.clientToken;
    return typeof token === 'string' && token ? token : null;
  }
  return null;
}
