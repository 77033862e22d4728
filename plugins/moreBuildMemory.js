const { withGradleProperties } = require('expo/config-plugins');

const key = 'org.gradle.jvmargs';

/** Gives the Android build more memory. The default is too little for release builds, which check every package. */
module.exports = (config) =>
  withGradleProperties(config, (changed) => {
    changed.modResults = changed.modResults.filter((line) => line.key !== key);
    changed.modResults.push({ type: 'property', key, value: '-Xmx4096m -XX:MaxMetaspaceSize=1536m' });
    return changed;
  });
