const { copyFileSync } = require('node:fs');
const path = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');
const { default: withIcons } = require('expo-alternate-app-icons/app.plugin.js');

/**
 * Removes the alpha channel from the icons: Apple rejects apps whose icon has one, and the package adds it to each icon
 * that it copies.
 */
module.exports = (config, icons) =>
  withIcons(
    withDangerousMod(config, [
      'ios',
      (changed) => {
        const { projectRoot, platformProjectRoot, projectName } = changed.modRequest;
        const pictures = path.join(platformProjectRoot, projectName, 'Images.xcassets');
        for (const { name, ios } of icons)
          copyFileSync(
            path.join(projectRoot, ios),
            path.join(pictures, `${name}.appiconset`, path.basename(ios)),
          );
        return changed;
      },
    ]),
    icons,
  );
