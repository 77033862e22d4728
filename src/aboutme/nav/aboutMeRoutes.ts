export type AboutMeRoutes = {
  /** `focusStarId`: the star to bring into view. */
  AboutMeSky: { focusStarId?: string } | undefined;
  AboutMeStar: { starId: string; focusStarId?: string };
};
