import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, type ReactElement } from 'react';
import { hideSplash } from '@/app/screen/splash';
import { LaunchLoader } from '@/app/screen/LaunchLoader';
import { lazyScreenLayout } from '@/app/screen/lazyScreenLayout';
import { tabBarKind } from '@/app/screen/tabBar';
import { WithTabBarOverlay } from '@/app/screen/tabBarInsets';
import { useSettings } from '@/ui/locale/SettingsContext';
import { CustomTabBar } from './CustomTabBar';
import { MAIN_TABS } from './tabRoutes';
import { useLatchedTabFlags, type LatchedTabFlags } from './useLatchedTabFlags';

const Tab = createBottomTabNavigator();

const drawBar = (props: BottomTabBarProps) => <CustomTabBar {...props} />;
const underTheBar = ({ children }: { children: ReactElement }) => (
  <WithTabBarOverlay>{lazyScreenLayout({ children })}</WithTabBarOverlay>
);

export function MainTabs() {
  const flags = useLatchedTabFlags();
  return flags ? <Tabs flags={flags} /> : <LaunchLoader />;
}

function Tabs({ flags }: { flags: LatchedTabFlags }) {
  const { i18n, startScreen } = useSettings();
  const tabs = MAIN_TABS.filter((tab) => tab.isShown(flags));
  const hasRoom = tabs.some(({ name }) => name === 'Home');
  const first = hasRoom && startScreen !== 'journals' ? 'Home' : 'MyJournals';

  useEffect(hideSplash, []);
  useEffect(() => tabBarKind.set(flags.floating ? 'floating' : 'classic'), [flags.floating]);

  return (
    <Tab.Navigator
      initialRouteName={first}
      backBehavior="initialRoute"
      tabBar={drawBar}
      screenLayout={underTheBar}
      screenOptions={{ headerShown: false }}
    >
      {tabs.map(({ name, screen, label }) => (
        <Tab.Screen key={name} name={name} component={screen} options={{ title: i18n.t(label) }} />
      ))}
    </Tab.Navigator>
  );
}
