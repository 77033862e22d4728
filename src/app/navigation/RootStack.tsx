import { lazyScreen } from '@/app/screen/lazyScreen';
import { useEnablePassword } from '@/settings/lock/EnablePasswordContext';
import { PasswordScreen } from '@/settings/lock/PasswordScreen';
import { DrawerRoute } from './DrawerRoute';
import { createRootStack } from './root/createRootStack';
import type { RootRoutes } from './routes';

const EditorRoute = lazyScreen(async () => (await import('./EditorRoute')).EditorRoute);

const Stack = createRootStack<RootRoutes>();

/** Every screen that opens over the others, one line each. What the first one can do without loads later. */
export function RootStack() {
  const { enablePassword } = useEnablePassword();
  return (
    <Stack.Navigator
      initialRouteName={enablePassword ? 'PasswordScreen' : 'DrawerRoute'}
      screenOptions={{ headerShown: false }}
    >
      <Stack.Screen name="DrawerRoute" component={DrawerRoute} />
      <Stack.Screen name="PasswordScreen" component={PasswordScreen} options={{ gestureEnabled: false }} />
      <Stack.Screen
        name="Editor"
        component={EditorRoute}
        options={{ animation: 'slide_from_bottom', animationDuration: 150, gestureEnabled: false }}
      />
    </Stack.Navigator>
  );
}
