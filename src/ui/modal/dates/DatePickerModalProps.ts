import type { ColorTheme } from '@/ui/theme/ThemeContext';

export type DatePickerModalProps = {
  open: boolean;
  /** The initial value. */
  date: Date;
  mode: 'date' | 'time';
  onConfirm: (date: Date) => void;
  onCancel: () => void;
  theme?: ColorTheme;
  locale?: string;
  minuteInterval?: 1 | 5 | 10 | 15 | 30;
  title?: string;
  confirmText?: string;
  cancelText?: string;
};
