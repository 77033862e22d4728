/** Shadow of cards and buttons that float on a page. */
export const SOFT_SHADOW = '0px 5px 12px 0px rgba(69,38,97,0.12)';

/** Shadow of dialog cards. */
export const DROP_SHADOW = {
  shadowColor: '#000',
  shadowOffset: { width: -2, height: 2 },
  shadowOpacity: 0.25,
  shadowRadius: 3,
  elevation: 3,
};
