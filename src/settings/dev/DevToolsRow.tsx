import { PageRow } from '@/settings/home/rows/PageRow';
import { SettingsGroup } from '@/ui/settings/SettingsGroup';

/** The words of all developers' pages are English only. */
export const DevToolsRow = () => (
  <SettingsGroup>
    <PageRow page="DevTools" label="Developers’ pages" testID="row-dev-tools" />
  </SettingsGroup>
);
