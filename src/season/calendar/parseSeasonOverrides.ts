export type SeasonOverrides = { enabled: boolean };

// TODO: read the tuning of a season from the text, over the season's defaults.
export const parseSeasonOverrides = (_text: string, _seasonKey: string): SeasonOverrides => ({
  enabled: false,
});
