import { PhotoBackgroundAdjustScreen } from './adjust/PhotoBackgroundAdjustScreen';
import BackgroundSelectModal from './sheet/BackgroundSelectModal';
import type { PageBackground } from './usePageBackground';

/** Where the page's background is chosen, and a photo behind it is framed. */
export const BackgroundScreens = ({ sheetProps, adjustProps }: PageBackground) => (
  <>
    <BackgroundSelectModal {...sheetProps} />
    <PhotoBackgroundAdjustScreen {...adjustProps} />
  </>
);
