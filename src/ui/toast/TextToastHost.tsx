import { useLayoutEffect, useRef } from 'react';
import Toast, { type ToastRef } from 'react-native-toast-message';
import { addWindowHost } from './showToast';
import { TOAST_TYPES } from './toastTypes';

/** Shows toasts in front of a window. `AppWindow` has one; only a screen that is a window of its own needs another. */
export function TextToastHost() {
  const toast = useRef<ToastRef>(null);
  useLayoutEffect(
    () =>
      addWindowHost({
        show: (params) => toast.current?.show(params),
        hide: () => toast.current?.hide(),
      }),
    [],
  );
  return <Toast config={TOAST_TYPES} {...{ ref: toast }} />;
}
