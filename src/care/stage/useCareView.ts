import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from '@/app/runtime/useStore';
import type { CareMode } from '@/care/mode/useCareMode';
import type { SceneLayout } from '@/room/scene/sceneLayout';
import { useSideWidth } from '@/ui/views/useSideWidth';
import { careView, type CareView } from './careView';
import type { Size } from './careZoom';

/** How the screen looks close to the cat; nothing while nobody is, or while the cat still comes to its place. */
export function useCareView({ visit }: CareMode, scene: SceneLayout, screen: Size): CareView | null {
  const insets = useSafeAreaInsets();
  const side = useSideWidth(screen.width);
  const stand = useStore(visit)?.stand;
  // Beside the cat, the dock reaches under the phone's camera.
  return stand ? careView({ scene, screen, side: side && side + insets.right, insets, stand }) : null;
}
