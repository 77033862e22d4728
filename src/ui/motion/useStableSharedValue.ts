import { useSharedValue } from 'react-native-reanimated';

/** One shared value for the caller's whole life; only the first call's `initial` counts. */
export const useStableSharedValue = useSharedValue;
