import type { GestureResponderEvent } from 'react-native';

export const pressedAt = ({ timeStamp }: GestureResponderEvent): number | undefined =>
  performance.timeOrigin + timeStamp;
