const {
  AndroidConfig: { Colors, Styles },
  withAndroidColors,
  withAndroidColorsNight,
  withAndroidStyles,
} = require('expo/config-plugins');

const paint = (value) => (config) => {
  Colors.assignColorValue(config.modResults, { name: 'colorAccent', value });
  return config;
};

/** The colour of what Android draws by itself, such as the clock on which a reminder's time is picked. */
module.exports = (config, { light, dark }) =>
  withAndroidStyles(
    withAndroidColorsNight(withAndroidColors(config, paint(light)), paint(dark)),
    (changed) => {
      const accent = { add: true, name: 'colorAccent', value: '@color/colorAccent' };
      Styles.assignStylesValue(changed.modResults, { ...accent, parent: Styles.getAppThemeGroup() });
      return changed;
    },
  );
