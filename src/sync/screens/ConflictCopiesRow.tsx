import { useSettings } from '@/ui/locale/SettingsContext';
import { CardLinkRow } from './CardLinkRow';

type Props = { count: number; onPress: () => void; textColor: string };

/** Leads from a card to the entries that have other versions. */
export function ConflictCopiesRow({ count, ...props }: Props) {
  const { t } = useSettings().i18n;
  return <CardLinkRow {...props} testID="conflict-copies-row" label={t('sync.conflictsLine', { count })} />;
}
