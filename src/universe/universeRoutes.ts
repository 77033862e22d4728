/** The screens of the universe, and what they are given. */
export type UniverseRoutes = {
  /** Where the user came from, for the reports. */
  Universe: { source?: string } | undefined;
  UniverseExample: undefined;
  UniverseHow: undefined;
  UniverseScope: undefined;
  StarList: undefined;
  Star: { starId: string };
  StarLinks: { starId: string };
  StarHidden: undefined;
  NolloHill: undefined;
};
