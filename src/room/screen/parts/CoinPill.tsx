import { StyleSheet, View } from 'react-native';
import { spokenAs } from '@/platform/accessibility';
import { formatCoins } from '@/coins/view/formatCoins';
import { RoomCoin } from '@/coins/view/RoomCoin';
import { ClaimCount } from '@/coins/view/RoomRewardFlight';
import { useRoomBalance } from '@/room/state/roomState';
import { useSettings } from '@/ui/locale/SettingsContext';
import { SOFT_SHADOW } from '@/ui/surfaces/shadows';
import { AppColors } from '@/ui/theme/AppColors';
import { useRoomClaim } from '../claim/RoomClaim';

export function CoinPill() {
  const { locale, t } = useSettings().i18n;
  const balance = useRoomBalance();
  const { clock, shown, coin } = useRoomClaim();
  const { before, after } = shown ?? { before: balance, after: balance };
  return (
    <View {...spokenAs(t('room.coinsA11y', { count: balance }))} style={styles.pill} testID="room-coins">
      <View ref={coin}>
        <RoomCoin height={24} />
      </View>
      <ClaimCount
        clock={clock}
        before={formatCoins(before, locale)}
        after={formatCoins(after, locale)}
        textStyle={styles.count}
      />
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
  // The pill stays white by night.
  count: { fontSize: 14, color: AppColors.text.light },
});
