const { withAndroidManifest } = require('expo/config-plugins');

const OPTIONAL_FEATURES = ['camera', 'camera.autofocus', 'microphone'].map(
  (name) => `android.hardware.${name}`,
);

/**
 * Marks hardware features as optional. Otherwise, the permissions to use them would hide the app from devices that lack
 * one.
 */
module.exports = (config) =>
  withAndroidManifest(config, ({ modResults, ...others }) => {
    const { manifest } = modResults;
    const otherFeatures = (manifest['uses-feature'] ?? []).filter(
      ({ $ }) => !OPTIONAL_FEATURES.includes($['android:name']),
    );
    const useful = OPTIONAL_FEATURES.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }));
    manifest['uses-feature'] = [...otherFeatures, ...useful];
    return { ...others, modResults };
  });
