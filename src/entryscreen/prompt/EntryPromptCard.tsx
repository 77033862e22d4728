import { View } from 'react-native';
import { PromptCardSlot } from '@/moods/prompts/card/PromptCardSlot';
import { useSettings } from '@/ui/locale/SettingsContext';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import type { EntryPrompt } from './useEntryPrompt';

type Props = {
  prompt: EntryPrompt;
  pageTheme: 'light' | 'dark';
  /** The height of the title that the prompt replaces; 0 if the title is part of the page. */
  titleHeight: number;
};

export function EntryPromptCard({ prompt, pageTheme, titleHeight }: Props) {
  const { t } = useSettings().i18n;
  const reduceMotion = usePrefersReducedMotion();
  const { shown } = prompt;
  if (!shown) return null;
  return (
    <View style={{ marginVertical: 8 }}>
      <PromptCardSlot
        text={shown.text}
        questionKey={shown.id}
        colorTheme={pageTheme}
        label={t('notePrompt.label')}
        removeLabel={t('notePrompt.remove')}
        nextLabel={t('notePrompt.next')}
        animateIn={prompt.isNew}
        leaving={prompt.isLeaving}
        handoffHeight={titleHeight}
        reduceMotion={reduceMotion}
        onRemove={prompt.remove}
        onNext={prompt.next}
        onHidden={prompt.onHidden}
      />
    </View>
  );
}
