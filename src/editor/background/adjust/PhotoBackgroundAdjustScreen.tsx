import { useSettings } from '@/ui/locale/SettingsContext';
import { AppModal } from '@/ui/modal/AppModal';
import { AdjustBody, type AdjustBodyProps, type AdjustedPhoto } from './AdjustBody';

type Props = AdjustBodyProps & {
  /** Null: the screen closes. */
  source: AdjustedPhoto | null;
  busy: boolean;
  onCancel: () => void;
};

const EXIT_MS = 120;

/** Where a photo is framed and calmed down before it goes behind the page. */
export function PhotoBackgroundAdjustScreen({ source, busy, onCancel, ...body }: Props) {
  const { t } = useSettings().i18n;
  return (
    <AppModal
      visible={source !== null}
      motion="none"
      timing={{ out: EXIT_MS }}
      backdrop={false}
      onBackPress={() => !busy && onCancel()}
      accessibilityLabel={t('photoBackground.tone')}
      testID="photo-background-adjust"
    >
      {source && <AdjustBody key={source.uri} source={source} busy={busy} onCancel={onCancel} {...body} />}
    </AppModal>
  );
}
