import type { ViewInstance } from 'react-native';
import type { FolderAnchor } from './folderPopoverFrame';

/** Hands over the view's frame in the window. */
export function measureAnchor(view: ViewInstance | null, onMeasured: (anchor: FolderAnchor) => void) {
  view?.measureInWindow((x, y, width, height) => onMeasured({ x, y, width, height }));
}
