import type { LayerMove } from '@/data/items/place/layerOrder';
import type { TextKey } from '@/ui/locale/texts/Texts';

export const LAYER_MOVE_LABEL_KEYS = {
  toFront: 'journalA11y.layer.toFront',
  forward: 'journalA11y.layer.forward',
  backward: 'journalA11y.layer.backward',
  toBack: 'journalA11y.layer.toBack',
} as const satisfies Record<LayerMove, TextKey>;
