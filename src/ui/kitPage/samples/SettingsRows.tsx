import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSettings } from '@/ui/locale/SettingsContext';
import { BackHeader } from '@/ui/settings/BackHeader';
import { SettingsCard } from '@/ui/settings/SettingsCard';
import { SettingsChoiceList } from '@/ui/settings/SettingsChoiceList';
import { SettingsGroup } from '@/ui/settings/SettingsGroup';
import { SettingsHeader } from '@/ui/settings/SettingsHeader';
import { SettingsRow } from '@/ui/settings/SettingsRow';
import { SETTINGS_GLYPHS, SettingsRowIcon } from '@/ui/settings/SettingsRowIcon';
import { SettingsSwitch } from '@/ui/settings/SettingsSwitch';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { AppColors } from '@/ui/theme/AppColors';
import { useTheme } from '@/ui/theme/ThemeContext';

const doNothing = () => undefined;

export function SettingsRows() {
  const { colorTheme } = useTheme();
  const { t } = useSettings().i18n;
  const [isOn, setIsOn] = useState(true);
  const [size, setSize] = useState('default');
  const reminder = t('settingsPage.dailyReminder');
  return (
    <View style={styles.column}>
      <BackHeader
        title={t('settingsPage.title')}
        backAccessibilityLabel={t('settingsPage.back')}
        onBack={doNothing}
      />
      <SettingsHeader
        title={t('settingsPage.textSizeFootnote')}
        action={{ icon: 'close', accessibilityLabel: t('journalPhotos.close'), onPress: doNothing }}
      />
      <SettingsGroup title={t('settingsPage.sectionWriting')}>
        <SettingsRow
          icon="reminder"
          label={reminder}
          helper={t('settingsPage.dailyReminderHelper')}
          accessory={<SettingsSwitch accessibilityLabel={reminder} value={isOn} onValueChange={setIsOn} />}
        />
        {isOn && (
          <SettingsRow
            icon="textSize"
            label={t('settingsPage.textSize')}
            value={t('settingsPage.textSizeExtraLarge')}
            accessory="chevron"
            onPress={doNothing}
          />
        )}
        <SettingsRow
          icon="haptics"
          label={t('settingsPage.haptics')}
          disabled
          accessory={
            <SettingsSwitch
              accessibilityLabel={t('settingsPage.haptics')}
              value={false}
              disabled
              onValueChange={doNothing}
            />
          }
        />
        <SettingsRow
          label={t('settingsPage.startScreen')}
          badge={
            <CustomFontText type="small" style={{ color: AppColors.accentText[colorTheme] }}>
              {t('today')}
            </CustomFontText>
          }
          accessory="chevron"
          onPress={doNothing}
        />
      </SettingsGroup>
      <SettingsChoiceList
        choices={[
          { value: 'small', label: t('settingsPage.textSizeSmall'), labelFontSize: 12 },
          { value: 'default', label: t('settingsPage.textSizeDefault') },
          { value: 'extra_large', label: t('settingsPage.textSizeExtraLarge'), labelFontSize: 24 },
        ]}
        selected={size}
        onSelect={setSize}
      />
      {(['lavender', 'peach'] as const).map((tone) => (
        <SettingsCard key={tone} tone={tone}>
          <CustomFontText type="label" style={{ color: CARD_TEXT[tone][colorTheme] }}>
            {t('settingsPage.startScreenDescription')}
          </CustomFontText>
        </SettingsCard>
      ))}
      <View style={styles.glyphs}>
        {SETTINGS_GLYPHS.map((name) => (
          <SettingsRowIcon
            key={name}
            name={name}
            background={AppColors.lavender[colorTheme]}
            color={AppColors.accentText[colorTheme]}
          />
        ))}
      </View>
    </View>
  );
}

const CARD_TEXT = {
  lavender: AppColors.lavenderText,
  peach: AppColors.warmText,
};

const styles = StyleSheet.create({
  column: { gap: 24 },
  glyphs: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
