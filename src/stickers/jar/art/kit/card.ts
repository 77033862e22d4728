import { JAR_CORNER_RADIUS } from '../../core/jarSizes';

/** Where the card's top lies in most styles: lids and ears stand above it. */
export const OV = 8;

export const R = JAR_CORNER_RADIUS;
