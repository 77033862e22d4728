import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { lazy, type ComponentType } from 'react';
import { PasswordScreen } from '@/settings/lock/PasswordScreen';
import { DrawerRoute } from './DrawerRoute';

type RootRoute = {
  name: string;
  screen: ComponentType;
  options?: NativeStackNavigationOptions;
  initialParams?: ParamListBase[string];
};

export const loadEditor = () => import('./EditorRoute');

/** Every screen that may open from anywhere: one line each. What the first screen can do without loads later. */
export const ROOT_ROUTES: readonly RootRoute[] = [
  { name: 'DrawerRoute', screen: DrawerRoute },
  { name: 'PasswordScreen', screen: PasswordScreen, options: { gestureEnabled: false } },
  {
    name: 'Editor',
    screen: lazy(loadEditor),
    options: { animation: 'slide_from_bottom', animationDuration: 150 },
  },
];
