import { useEnablePassword } from '@/settings/lock/EnablePasswordContext';
import { createRootStack } from './root/createRootStack';
import { ROOT_ROUTES } from './rootRoutes';

const Stack = createRootStack();

export function RootStack() {
  const { enablePassword } = useEnablePassword();
  return (
    <Stack.Navigator
      initialRouteName={enablePassword ? 'PasswordScreen' : 'DrawerRoute'}
      screenOptions={{ headerShown: false }}
    >
      {ROOT_ROUTES.map(({ name, screen, ...route }) => (
        <Stack.Screen key={name} name={name} component={screen} {...route} />
      ))}
    </Stack.Navigator>
  );
}
