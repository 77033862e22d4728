import { Pressable, StyleSheet } from 'react-native';
import { useSettings } from '../locale/SettingsContext';

/**
 * Closes a window for screen readers in browsers, since a phone has no Escape key. Phone apps have gestures for this. It
 * isn't covered by the window, because Safari on iPhones presses whatever is at the center of an element.
 */
export function UnseenClose({ onPress }: { onPress?: () => void }) {
  const { t } = useSettings().i18n;
  return (
    <Pressable
      role="button"
      aria-label={t('close')}
      accessible={false}
      tabIndex={-1}
      onPress={onPress}
      style={styles.unseen}
    />
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', top: 0, left: '50%', width: 1, height: 1, zIndex: 1 },
});
