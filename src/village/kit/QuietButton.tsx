import { TextButton, type TextButtonProps } from '@/ui/buttons/TextButton';
import { useVillageSheetTheme } from './villageTheme';

/** The plain way on, below the filled one. */
export const QuietButton = (props: Omit<TextButtonProps, 'color'>) => (
  <TextButton {...props} color={useVillageSheetTheme().accent} />
);
