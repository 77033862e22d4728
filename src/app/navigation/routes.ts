import type {
  NavigationContainerRefWithCurrent,
  NavigatorScreenParams,
  RouteProp,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { EditorRoutes } from '@/editor/navigation/editorRoutes';
import type { FoldersRoutes } from '@/journals/folders/foldersRoutes';
import type { JournalsRoutes } from '@/journals/screen/journalsRoutes';
import type { HomeRoutes } from '@/room/homeRoutes';
import type { SettingsRoutes } from '@/settings/settingsRoutes';
import type { ShopRoutes } from '@/stickers/shop/shopRoutes';
import type { ThanksRoutes } from '@/thanks/thanksRoutes';

/** Holds screens of its own, and opens on its first one unless another is named. */
type Holds<Routes extends object> = NavigatorScreenParams<Routes> | undefined;

/** What opens over everything, from anywhere. */
export type RootRoutes = {
  DrawerRoute: Holds<DrawerRoutes>;
  PasswordScreen: undefined;
  Editor: Holds<EditorRoutes>;
  /** Who sends the user there, for the reports. */
  InviteFriends: { entryPoint?: string } | undefined;
  /** The last steps of the first run. */
  FirstRunFinale: undefined;
};

export type DrawerRoutes = {
  MainTabs: Holds<TabRoutes>;
  SettingsScreen: Holds<SettingsRoutes>;
};

export type TabRoutes = {
  Home: Holds<HomeRoutes>;
  MyJournals: Holds<JournalsRoutes>;
  Notebooks: Holds<FoldersRoutes>;
  Thanks: Holds<ThanksRoutes>;
  StickerShopScreen: Holds<ShopRoutes>;
  Compose: undefined;
  SettingsScreen: Holds<SettingsRoutes>;
};

declare global {
  namespace ReactNavigation {
    /** All that can be opened by name, with what it is given: one line an area. */
    interface RootParamList
      extends
        RootRoutes,
        DrawerRoutes,
        TabRoutes,
        EditorRoutes,
        FoldersRoutes,
        HomeRoutes,
        JournalsRoutes,
        SettingsRoutes,
        ShopRoutes,
        ThanksRoutes {}
  }
}

export type AllRoutes = Pick<ReactNavigation.RootParamList, keyof ReactNavigation.RootParamList>;
type RouteName = keyof AllRoutes;

/** What a screen is given: `({ route, navigation }: ScreenProps<'Album'>)`. */
export type ScreenProps<Name extends RouteName> = {
  navigation: Navigation;
  route: RouteProp<AllRoutes, Name>;
};

/** A screen's way to all others. */
export type Navigation = NativeStackNavigationProp<AllRoutes, RouteName>;

/** The way of what stands beside the screens. */
export type NavigationRef = NavigationContainerRefWithCurrent<AllRoutes>;
