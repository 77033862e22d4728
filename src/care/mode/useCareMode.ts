import { useSharedValue, type SharedValue } from 'react-native-reanimated';
import type { CareZoom } from '@/care/stage/careSceneTransform';

export type CareMode = {
  /** From the tap that opens it until it has closed. */
  shown: boolean;
  mode: { zoom: CareZoom | null } | null;
  progress: SharedValue<number>;
  fade: SharedValue<number>;
};

/** TODO: two taps on the cat bring it closer. */
export const useCareMode = (): CareMode => ({
  shown: false,
  mode: null,
  progress: useSharedValue(0),
  fade: useSharedValue(1),
});
