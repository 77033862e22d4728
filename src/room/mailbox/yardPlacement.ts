import { clamp } from '@/app/runtime/clamp';

/** On screens of this width and wider, art in the yard has its own size. */
const YARD_DESIGN_WIDTH = 402;

/** From the side of the yard to the mailbox, in design units. */
export const MAILBOX_INSET = 33;
/** Between the mailbox and its bubble. */
export const BUBBLE_GAP = 3;

const SIGNPOST_ART = { width: 44, height: 52 };
/** The side of the square that takes touches; its label sits on top. */
export const SIGNPOST_HIT = 44;
/** From the side of the house to the middle of the signpost. */
const SIGNPOST_INSET = 30;
/** Between the button in the yard and the foot of the signpost. */
const SIGNPOST_CTA_GAP = 12;
export const TELESCOPE_ART = { width: 48, height: 52 };
/** From the side of the house to the telescope, and from there to the signpost. */
export const TELESCOPE_LEAD = 8;
const TELESCOPE_GAP = 10;

const LABEL_EDGE = 8;

export const yardScale = (width: number): number => (width > 0 ? Math.min(1, width / YARD_DESIGN_WIDTH) : 1);

/** Over the middle of the signpost, as far as the screen goes. */
export const signLabelStart = (label: {
  centre: number;
  labelWidth: number;
  screenWidth: number;
}): number => {
  const { centre, labelWidth, screenWidth } = label;
  const last = Math.max(screenWidth - labelWidth - LABEL_EDGE, LABEL_EDGE);
  return clamp(centre - labelWidth / 2, LABEL_EDGE, last);
};

type Yard = {
  width: number;
  /** From the side of the screen to the house. */
  houseMargin: number;
  telescope: boolean;
  /** How much of the yard is free above its lower edge. */
  yardRoom: number;
};
type Art = { cta: { width: number; height: number }; telescopeWidth: number };

/** Where the signpost stands: before the house, or beside it when the yard is too low. */
export function signpostPlacement(yard: Yard, { cta, telescopeWidth }: Art) {
  const { width, houseMargin, telescope, yardRoom } = yard;
  const scale = yardScale(width);
  const art = { width: SIGNPOST_ART.width * scale, height: SIGNPOST_ART.height * scale };
  const bottom = (cta.height + SIGNPOST_CTA_GAP) * scale;
  const half = SIGNPOST_HIT / 2;
  const beside = houseMargin - SIGNPOST_INSET * scale;
  const afterTelescope =
    houseMargin + (TELESCOPE_LEAD + telescopeWidth + TELESCOPE_GAP) * scale + art.width / 2;
  const before = telescope ? afterTelescope : houseMargin + SIGNPOST_INSET * scale;
  const wanted = bottom > yardRoom && beside >= half ? beside : before;
  const centre = width > 0 ? clamp(wanted, half, width - half) : wanted;
  return { start: centre - half, bottom, centre, art };
}
