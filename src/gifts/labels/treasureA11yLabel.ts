import type { ItemFields } from '@/data/items/types';
import type { I18n } from '@/ui/locale/i18n';

// TODO: "the key, from Rocco", once the catalogue of treasures has their names.
export const treasureA11yLabel = (i18n: I18n, _item: ItemFields): string =>
  i18n.t('journalA11y.layer.kind.treasure');
