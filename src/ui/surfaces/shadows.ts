/** Under what floats on paper. */
export const SOFT_SHADOW = '0px 5px 12px 0px rgba(69,38,97,0.12)';

/** Under dialog cards of a fixed width. */
export const DROP_SHADOW = {
  shadowColor: '#000',
  shadowOffset: { width: -2, height: 2 },
  shadowOpacity: 0.25,
  shadowRadius: 3,
  elevation: 3,
};
