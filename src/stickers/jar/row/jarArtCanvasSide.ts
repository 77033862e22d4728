/** The art of a jar reaches so far beyond its card; a list that holds one is wider by that. */
export const JAR_ART_CANVAS_SIDE = 12;
