// TODO: how far the art of the month's jar reaches beyond its card.
/** A list that holds the jar reaches this far beyond both sides of the content. */
export const JAR_ART_CANVAS_SIDE = 0;
