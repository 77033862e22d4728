// Written by `npm run art`.
import { picture } from './picture';

export const papersArt = {
  'journal/papers/gingham-rose': picture(40, 40, () => require('../../../assets/journal/papers/gingham-rose.webp')),
  'journal/papers/gingham-lilac': picture(40, 40, () => require('../../../assets/journal/papers/gingham-lilac.webp')),
  'journal/papers/gingham-mint': picture(40, 40, () => require('../../../assets/journal/papers/gingham-mint.webp')),
  'journal/papers/gingham-butter': picture(40, 40, () => require('../../../assets/journal/papers/gingham-butter.webp')),
  'journal/papers/dots-violet': picture(40, 40, () => require('../../../assets/journal/papers/dots-violet.webp')),
  'journal/papers/dots-rose': picture(40, 40, () => require('../../../assets/journal/papers/dots-rose.webp')),
  'journal/papers/dots-night': picture(40, 40, () => require('../../../assets/journal/papers/dots-night.webp')),
  'journal/papers/hearts': picture(40, 40, () => require('../../../assets/journal/papers/hearts.webp')),
  'journal/papers/paws': picture(40, 40, () => require('../../../assets/journal/papers/paws.webp')),
  'journal/papers/stars': picture(40, 40, () => require('../../../assets/journal/papers/stars.webp')),
  'journal/papers/flowers': picture(40, 40, () => require('../../../assets/journal/papers/flowers.webp')),
  'journal/papers/leaves': picture(40, 40, () => require('../../../assets/journal/papers/leaves.webp')),
  'journal/papers/kraft': picture(40, 40, () => require('../../../assets/journal/papers/kraft.webp')),
  'journal/papers/ruled': picture(40, 40, () => require('../../../assets/journal/papers/ruled.webp')),
  'journal/papers/squared': picture(40, 40, () => require('../../../assets/journal/papers/squared.webp')),
  'journal/papers/stripes': picture(40, 40, () => require('../../../assets/journal/papers/stripes.webp')),
  'journal/papers/waves': picture(40, 40, () => require('../../../assets/journal/papers/waves.webp')),
  'journal/papers/letters': picture(40, 40, () => require('../../../assets/journal/papers/letters.webp')),
};
