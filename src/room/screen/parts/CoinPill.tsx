import { StyleSheet, View } from 'react-native';
import { formatCoins } from '@/room/coins/formatCoins';
import { RoomCoin } from '@/room/coins/RoomCoin';
import { useRoomBalance } from '@/room/state/roomState';
import { useSettings } from '@/ui/locale/SettingsContext';
import { SOFT_SHADOW } from '@/ui/surfaces/shadows';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { ON_WHITE } from './onWhite';

export function CoinPill() {
  const { locale, t } = useSettings().i18n;
  const balance = useRoomBalance();
  return (
    <View
      accessible
      aria-label={t('room.coinsA11y', { count: balance })}
      style={styles.pill}
      testID="room-coins"
    >
      <RoomCoin height={24} />
      <CustomFontText fontFam="bold" numberOfLines={1} style={styles.count}>
        {formatCoins(balance, locale)}
      </CustomFontText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    height: 40,
    borderRadius: 20,
    paddingStart: 9,
    paddingEnd: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    backgroundColor: '#FFFFFF',
    boxShadow: SOFT_SHADOW,
  },
  count: { fontSize: 14, color: ON_WHITE },
});
