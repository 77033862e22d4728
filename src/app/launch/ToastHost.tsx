import Toast from 'react-native-toast-message';
import { TOAST_TYPES } from './toastTypes';

export const ToastHost = () => <Toast config={TOAST_TYPES} />;
