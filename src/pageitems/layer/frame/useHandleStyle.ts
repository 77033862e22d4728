import { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { handleOffset, handleScale, type ItemHandle } from '@/data/items/place/itemGeometry';
import type { Size } from '@/data/items/types';

/** Keeps a handle at its corner while the item is scaled. */
export const useHandleStyle = (handle: ItemHandle, scale: SharedValue<number>, size?: Size) =>
  useAnimatedStyle(() => {
    const { x, y } = handleOffset(handle, scale.get(), size);
    return { transform: [{ translateX: x }, { translateY: y }, { scale: handleScale(scale.get()) }] };
  });
