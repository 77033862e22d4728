import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { Splash } from './types';

void preventAutoHideAsync();

export const splash: Splash = { hide: hideAsync };
