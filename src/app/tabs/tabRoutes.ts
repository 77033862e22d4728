import type { ComponentType } from 'react';
import type { TabIconName } from '@/app/screen/TabIcon';
import { SettingsScreen } from '@/settings/SettingsScreen';
import type { TextKey } from '@/ui/locale/texts/Texts';
import { JournalsSoon } from './JournalsSoon';
import type { LatchedTabFlags } from './useLatchedTabFlags';

export type MainTab = {
  name: string;
  screen: ComponentType;
  label: Extract<TextKey, `tabs.${string}`>;
  icon?: TabIconName;
  isShown: (flags: LatchedTabFlags) => boolean;
};

const ComposePlaceholder = () => null;

export const COMPOSE = 'CreateNoteTab';

/** The tabs in their order, one line each; those of areas that aren't built yet are missing. */
export const MAIN_TABS: readonly MainTab[] = [
  { name: 'MyJournals', screen: JournalsSoon, label: 'tabs.journals', icon: 'journals', isShown: () => true },
  { name: COMPOSE, screen: ComposePlaceholder, label: 'tabs.write', isShown: ({ floating }) => !floating },
  {
    name: 'SettingsScreen',
    screen: SettingsScreen,
    label: 'tabs.settings',
    icon: 'settings',
    isShown: ({ floating }) => !floating,
  },
];
