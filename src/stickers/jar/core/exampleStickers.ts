/** The ids of moods whose stickers are built into the app. They fill a jar that has no stickers of its own yet. */
export const EXAMPLE_JAR_STICKER_IDS = [
  2, 204, 8, 220, 11, 208, 7, 206, 13, 212, 1, 201, 9, 205, 12, 221, 2, 207, 8, 218, 5, 219, 11, 203,
] as const;
