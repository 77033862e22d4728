import type { DeviceSetting } from './types';

export const reducedMotion: DeviceSetting = { get: () => false, subscribe: () => () => undefined };
export const screenReader: DeviceSetting = { get: () => false, subscribe: () => () => undefined };
export const isReadAloud = (): boolean => false;
