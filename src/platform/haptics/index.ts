import {
  impactAsync,
  ImpactFeedbackStyle,
  notificationAsync,
  NotificationFeedbackType,
  selectionAsync,
} from 'expo-haptics';
import type { Haptics } from './types';

export type { Haptics } from './types';

const IMPACTS = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
};
const NOTICES = {
  success: NotificationFeedbackType.Success,
  warning: NotificationFeedbackType.Warning,
  error: NotificationFeedbackType.Error,
};

export const haptics: Haptics = {
  impact: (style) => impactAsync(IMPACTS[style]),
  notify: (type) => notificationAsync(NOTICES[type]),
  select: selectionAsync,
};
