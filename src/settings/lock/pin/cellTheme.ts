import { AppColors } from '@/ui/theme/AppColors';

export const PASSWORD_INPUT_LIGHT_THEME = {
  DEFAULT_CELL_BG_COLOR: '#fff',
  NOT_EMPTY_CELL_BG_COLOR: AppColors.purple,
  ACTIVE_CELL_BG_COLOR: AppColors.purple,
  DEFAULT_CELL_BORDER_COLOR: AppColors.passwordInputCellBorder.light,
  CARET_CELL_BG_COLOR: AppColors.lightPurple,
  CARET_CELL_BORDER_COLOR: AppColors.darkPurple,
};

export const PASSWORD_INPUT_DARK_THEME = {
  DEFAULT_CELL_BG_COLOR: AppColors.darkModeGrey,
  NOT_EMPTY_CELL_BG_COLOR: '#fff',
  ACTIVE_CELL_BG_COLOR: '#fff',
  DEFAULT_CELL_BORDER_COLOR: AppColors.passwordInputCellBorder.dark,
  CARET_CELL_BG_COLOR: AppColors.darkModeGreySecondary,
  CARET_CELL_BORDER_COLOR: AppColors.purple,
};

export type CellTheme = typeof PASSWORD_INPUT_LIGHT_THEME;
