import { SensorType, useAnimatedSensor } from 'react-native-reanimated';

/** In metres per second squared, for the UI thread. Stays zero on a device without the sensor. */
export const useGravity = () => useAnimatedSensor(SensorType.GRAVITY).sensor;

/** Browsers and Android count gravity in. */
export const useAcceleration = () => useAnimatedSensor(SensorType.ACCELEROMETER).sensor;
