import { StyleSheet, View } from 'react-native';
import { SpeechBubble } from '@/room/cat/speech/SpeechBubble';
import { StreakCharacter } from '@/streaks/art/StreakCharacter';
import { CustomFontText } from '@/ui/text/CustomFontText';
import type { RecapCopy } from '../copy/recapCopy';
import { recapHeader } from '../copy/recapLines';
import { isMonthKey, type RecapPeriod } from '../model/recapCalendar';
import type { RecapColors } from './recapColors';

/** The loading screen. The cat is looking for the pages. */
export function RecapLoading(props: {
  copy: RecapCopy;
  colors: RecapColors;
  period: RecapPeriod;
  recapKey: string;
}) {
  const { copy, colors, period, recapKey: key } = props;
  const isMonth = period === 'month' && isMonthKey(key);
  return (
    <View style={styles.whole} testID="recap-loading">
      <SpeechBubble text={copy.t('loading.line')} colorTheme="light" fontSize={14} />
      <StreakCharacter box={{ width: 130, height: 126 }} />
      <CustomFontText type="body" fontFam="medium" style={[styles.sub, { color: colors.sub }]}>
        {isMonth ? copy.t('loading.sub', { month: copy.month(key) }) : recapHeader(copy, { period, key })}
      </CustomFontText>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  sub: { textAlign: 'center' },
});
