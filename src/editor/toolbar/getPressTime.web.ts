import type { GestureResponderEvent } from 'react-native';

export const getPressTime = ({ timeStamp }: GestureResponderEvent): number | undefined =>
  performance.timeOrigin + timeStamp;
