import { HeaderCircleButton, type HeaderCircleButtonProps } from '@/ui/settings/HeaderCircleButton';
import { AppColors } from '@/ui/theme/AppColors';

export const THANKS_CIRCLE_SIZE = 40;

/** The round buttons of the thanks screens. They are white in dark mode, too, since the background is always light. */
export const ThanksCircleButton = (
  props: Omit<HeaderCircleButtonProps, 'size' | 'glyphColor' | 'backgroundColor'>,
) => (
  <HeaderCircleButton
    {...props}
    size={THANKS_CIRCLE_SIZE}
    glyphColor={AppColors.faintText.light}
    backgroundColor={AppColors.white}
  />
);
