import type { ComponentType } from 'react';
import type { RemoteGetters } from '@/app/remote/remoteGetters';
import { lazyHost } from '@/app/screen/loading/lazyHost';
import { DailyReminderRows } from '@/notify/settings/DailyReminderRows';
import { device } from '@/platform/device';
import { StreakSettings } from '@/streaks/settings/StreakSettings';
import type { TextKey } from '@/ui/locale/texts/Texts';
import { AppIconRow } from './rows/AppIconRow';
import { DarkModeRow } from './rows/DarkModeRow';
import { EntryFontRow } from './rows/EntryFontRow';
import { HapticsRow } from './rows/HapticsRow';
import { JournalLockRow } from './rows/JournalLockRow';
import { LanguageRow } from './rows/LanguageRow';
import { StartScreenRow } from './rows/StartScreenRow';
import { TextSizeRow } from './rows/TextSizeRow';

const AccountSettings = lazyHost(
  async () => (await import('@/account/signin/AccountSettings')).AccountSettings,
);
const BackupSummaryCard = lazyHost(
  async () => (await import('@/account/cards/BackupSummaryCard')).BackupSummaryCard,
);
const DeleteAccountLink = lazyHost(
  async () => (await import('@/account/deletion/DeleteAccountLink')).DeleteAccountLink,
);
const InviteSettings = lazyHost(async () => (await import('@/account/invite/InviteSettings')).InviteSettings);
const SyncSettings = lazyHost(async () => (await import('@/sync/screens/SyncSettings')).SyncSettings);

const WidgetSettings = lazyHost(
  async () => (await import('@/notify/widget/howto/WidgetSettings')).WidgetSettings,
);

type SettingsHomeRow = {
  Row: ComponentType;
  /** Always, unless it says otherwise. */
  isShown?: (remote: RemoteGetters) => boolean;
};

type SectionTitle = Extract<TextKey, `settingsPage.section${string}`>;

type SettingsSection =
  | { title: SectionTitle; rows: readonly SettingsHomeRow[] }
  /** A section that finds its rows by itself. */
  | { Group: ComponentType };

/** What stands on the settings' first page: one line a row. A section without rows isn't shown. */
export const SETTINGS_SECTIONS: readonly SettingsSection[] = [
  {
    title: 'settingsPage.sectionWriting',
    rows: [
      { Row: DailyReminderRows, isShown: (remote) => remote.getDailyReminderEnabled() },
      { Row: TextSizeRow },
      { Row: EntryFontRow },
    ],
  },
  { Group: AccountSettings },
  { Group: BackupSummaryCard },
  { Group: SyncSettings },
  { Group: InviteSettings },
  { Group: StreakSettings },
  {
    title: 'settingsPage.sectionEntries',
    rows: [{ Row: JournalLockRow }],
  },
  {
    title: 'settingsPage.sectionApp',
    rows: [
      { Row: DarkModeRow },
      { Row: HapticsRow, isShown: () => device.platform !== 'web' },
      { Row: LanguageRow },
      { Row: StartScreenRow, isShown: (remote) => remote.getRoomDecorationEnabled() },
      { Row: AppIconRow },
    ],
  },
  { Group: WidgetSettings },
  { Group: DeleteAccountLink },
];
