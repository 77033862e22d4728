import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { PasswordScreen } from '@/settings/lock/PasswordScreen';
import { DrawerRoute } from './DrawerRoute';
import { EditorRoute } from './EditorRoute';

type RootRoute = {
  name: string;
  screen: ComponentType;
  options?: NativeStackNavigationOptions;
  initialParams?: ParamListBase[string];
};

/** Every screen that may open from anywhere: one line each. The first one opens the app, unless the journal is locked. */
export const ROOT_ROUTES: readonly RootRoute[] = [
  { name: 'DrawerRoute', screen: DrawerRoute },
  { name: 'PasswordScreen', screen: PasswordScreen, options: { gestureEnabled: false } },
  {
    name: 'Editor',
    screen: EditorRoute,
    options: { animation: 'slide_from_bottom', animationDuration: 150 },
  },
];
