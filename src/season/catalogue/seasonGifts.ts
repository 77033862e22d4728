// What the seasons give away, in the order in which the welcome box shows it.

const ACORN_CABIN_GIFT_BED = 'acorn-cabin-bed-acorn';
const ACORN_CABIN_GIFT_ROOF = 'fairy-lights-gable-acorn';
const ACORN_CABIN_GIFT_WINDOW = 'acorn-cabin-window-curtain-arch';
const ACORN_CABIN_GIFT_WALL = 'acorn-cabin-sage-pinstripe-wainscot';
const ACORN_CABIN_GIFT_FLOOR = 'acorn-cabin-cream-herringbone';
const ACORN_CABIN_GIFT_SUIT = 'onesie-acorn-squirrel';

export const ACORN_CABIN_GIFT_IDS: readonly string[] = [
  ACORN_CABIN_GIFT_BED,
  ACORN_CABIN_GIFT_ROOF,
  ACORN_CABIN_GIFT_WINDOW,
  ACORN_CABIN_GIFT_WALL,
  ACORN_CABIN_GIFT_FLOOR,
  ACORN_CABIN_GIFT_SUIT,
];

const CHRISTMAS_GIFT_BED = 'christmas-bed-snowman-red-sky';
const CHRISTMAS_GIFT_WINDOW = 'christmas-window-arch-village-candle';
const CHRISTMAS_GIFT_WALL = 'christmas-fairylights-rose';
const CHRISTMAS_GIFT_FLOOR = 'christmas-wool-plaid-soft';
const CHRISTMAS_GIFT_SUIT = 'onesie-snowman-twigs';

export const CHRISTMAS_GIFT_IDS: readonly string[] = [
  CHRISTMAS_GIFT_BED,
  CHRISTMAS_GIFT_WINDOW,
  CHRISTMAS_GIFT_WALL,
  CHRISTMAS_GIFT_FLOOR,
  CHRISTMAS_GIFT_SUIT,
];

/** The user can choose one of these roofs. */
export const CHRISTMAS_ROOF_PICK_IDS: readonly string[] = [
  'fairy-lights-gable-candycane',
  'fairy-lights-gable-snowflake',
  'fairy-lights-gable-berry',
  'fairy-lights-gable-holly',
];
