import { Pressable, StyleSheet, View } from 'react-native';
import type { PackSetKind } from '@/stickers/draws/packSet';
import type { I18n } from '@/ui/locale/i18n';
import { CustomFontText } from '@/ui/text/CustomFontText';

const TABS = [
  { tab: 'first', key: 'room.pass.nov.box.tabFirst' },
  { tab: 'new', key: 'room.pass.nov.box.tabNew' },
] as const;

/** Switches between the first and the second set of stickers, if the user has drawn a pack twice. */
export function SeasonBoxTabs(props: {
  t: I18n['t'];
  visible: PackSetKind;
  /** The set that the user has chosen to keep. */
  pickedOn?: PackSetKind;
  onChange: (tab: PackSetKind) => void;
  labels?: Readonly<Record<PackSetKind, string>>;
}) {
  const { t, visible, pickedOn, onChange, labels } = props;
  return (
    <View role="tablist" style={styles.pill}>
      {TABS.map(({ tab, key }) => {
        const label = labels ? labels[tab] : t(key);
        const isSelected = tab === visible;
        const isPicked = tab === pickedOn;
        return (
          <Pressable
            key={tab}
            testID={`pack-set-${tab}`}
            role="tab"
            aria-selected={isSelected}
            accessibilityLabel={isPicked ? t('room.pass.nov.box.tabPickedA11y', { tab: label }) : label}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => onChange(tab)}
            style={[styles.tab, isSelected && styles.selected]}
          >
            <CustomFontText
              fontFam="bold"
              numberOfLines={1}
              style={[styles.label, isSelected && styles.selectedLabel]}
            >
              {label}
            </CustomFontText>
            {isPicked && <View style={styles.dot} />}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    width: 240,
    maxWidth: '100%',
    marginTop: 14,
    padding: 3,
    borderRadius: 19,
    backgroundColor: 'rgba(255,255,255,0.85)',
  },
  tab: {
    flex: 1,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 16,
  },
  selected: { backgroundColor: '#6A2BF5' },
  label: { fontSize: 13, color: '#6B5A8A' },
  selectedLabel: { color: '#FFFFFF' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#34C26B' },
});
