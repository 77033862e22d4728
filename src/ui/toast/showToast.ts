import Toast, { type ToastShowParams } from 'react-native-toast-message';
import { createStore } from '@/app/runtime/store';
import { holdMomentsFor } from '@/app/screen/moments/momentHolds';

const USUAL_MS = 4000;
/** Moments wait a little longer than the toast. */
const HOLD_MARGIN_MS = 300;

/** Whether one lies over the foot of the screen. */
export const toastAtFoot = createStore(false);

/** Nothing comes up by itself over a toast, nor takes its place. */
export function showToast(toast: ToastShowParams): void {
  holdMomentsFor((toast.visibilityTime ?? USUAL_MS) + HOLD_MARGIN_MS);
  Toast.show({
    ...toast,
    onShow: () => toastAtFoot.set(toast.position === 'bottom'),
    onHide: () => toastAtFoot.set(false),
  });
}
