import { hideToast, showToast } from '@/ui/toast/showToast';

const FAILURE_MS = 3000;

/** Something that the user asked for didn't work. A press on it may lead to what helps. */
export const tellFailure = (title: string, message: string, onPress?: () => void) =>
  showToast({
    type: 'error',
    text1: title,
    text2: message,
    position: 'top',
    topOffset: 0,
    visibilityTime: FAILURE_MS,
    props: onPress && {
      onPress: () => {
        hideToast();
        onPress();
      },
    },
  });

/** A note at the lower edge of the screen. */
export const tellDone = (text: string) =>
  showToast({ type: 'customToast', text1: text, position: 'bottom', bottomOffset: 0 });
