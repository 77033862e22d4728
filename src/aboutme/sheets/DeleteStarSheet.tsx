import { StyleSheet } from 'react-native';
import { useSettings } from '@/ui/locale/SettingsContext';
import { AboutMeSheet, type SheetFrame } from '../kit/AboutMeSheet';
import { ButtonPair, SheetButton } from '../kit/buttons';

type Props = SheetFrame & { name: string; inside: number; onDelete: () => void };

export function DeleteStarSheet({ name, inside, onDelete, ...frame }: Props) {
  const { t } = useSettings().i18n;
  return (
    <AboutMeSheet
      {...frame}
      eyebrow={t('aboutMe.menu.delete')}
      title={t('aboutMe.delete.title', { name })}
      body={inside > 0 ? t('aboutMe.delete.inside', { count: inside }) : t('aboutMe.delete.none')}
      testID="about-me-delete"
    >
      <ButtonPair>
        <SheetButton
          label={t('aboutMe.delete.keep')}
          tone="quiet"
          onPress={frame.onClose}
          style={styles.half}
          testID="about-me-delete-keep"
        />
        <SheetButton
          label={t('aboutMe.delete.confirm')}
          tone="danger"
          onPress={onDelete}
          style={styles.half}
          testID="about-me-delete-confirm"
        />
      </ButtonPair>
    </AboutMeSheet>
  );
}

const styles = StyleSheet.create({ half: { flex: 1 } });
