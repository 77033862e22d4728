const { withInfoPlist } = require('expo/config-plugins');

/** The package that runs work in the background asks for regular hours, too, and Apple asks back what they are for. */
module.exports = (config) =>
  withInfoPlist(config, (changed) => {
    const { UIBackgroundModes: modes = [] } = changed.modResults;
    changed.modResults.UIBackgroundModes = modes.filter((mode) => mode !== 'fetch');
    return changed;
  });
