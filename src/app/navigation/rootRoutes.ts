import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { lazyScreen } from '@/app/screen/lazyScreen';
import { PasswordScreen } from '@/settings/lock/PasswordScreen';
import { DrawerRoute } from './DrawerRoute';

type RootRoute = {
  name: string;
  screen: ComponentType;
  options?: NativeStackNavigationOptions;
  initialParams?: ParamListBase[string];
};

/** Every screen that may open from anywhere: one line each. What the first screen can do without loads later. */
export const ROOT_ROUTES: readonly RootRoute[] = [
  { name: 'DrawerRoute', screen: DrawerRoute },
  { name: 'PasswordScreen', screen: PasswordScreen, options: { gestureEnabled: false } },
  {
    name: 'Editor',
    screen: lazyScreen(async () => (await import('./EditorRoute')).EditorRoute),
    options: { animation: 'slide_from_bottom', animationDuration: 150, gestureEnabled: false },
  },
];
