import { AppModal } from '@/ui/modal/AppModal';
import { AdjustBody, type AdjustBodyProps, type AdjustedPhoto } from './AdjustBody';

type Props = AdjustBodyProps & {
  /** Null: the screen closes. */
  source: AdjustedPhoto | null;
  busy: boolean;
  onCancel: () => void;
  onHidden?: () => void;
};

const EXIT_MS = 120;

/** Where a photo is framed and calmed down before it goes behind the page. */
export const PhotoBackgroundAdjustScreen = ({ source, busy, onCancel, onHidden, ...body }: Props) => (
  <AppModal
    visible={source !== null}
    motion="none"
    timing={{ out: EXIT_MS }}
    backdrop={false}
    onBackPress={() => !busy && onCancel()}
    onHidden={onHidden}
    testID="photo-background-adjust"
  >
    {source && <AdjustBody key={source.uri} source={source} busy={busy} onCancel={onCancel} {...body} />}
  </AppModal>
);
