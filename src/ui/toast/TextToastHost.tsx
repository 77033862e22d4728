import Toast, { type ToastConfig } from 'react-native-toast-message';
import { TextToast } from './TextToast';

const config: ToastConfig = {
  noteToast: ({ text1, props }) => <TextToast text={text1} icon={props?.icon} />,
};

/** Shows toasts above a sheet or modal; mount it there only while that is visible. */
export const TextToastHost = () => <Toast config={config} />;
