import type { ToastConfig, ToastConfigParams } from 'react-native-toast-message';
import { BarToast } from '@/ui/toast/BarToast';
import { SecurityPillToast } from '@/ui/toast/SecurityPillToast';
import { TextToast } from '@/ui/toast/TextToast';
import { NoteToastWithTimer } from './NoteToastWithTimer';

type Params = ToastConfigParams<{ variant?: 'text'; action?: string; icon?: string }>;

const bar =
  (tone: 'success' | 'fail') =>
  ({ position, text1, text2 }: Params) => (
    <BarToast tone={tone} position={position} text1={text1} text2={text2} />
  );

const note = ({ text1, props, onPress }: Params) =>
  props.variant === 'text' ? (
    <TextToast text={text1} action={props.action} icon={props.icon} onPress={onPress} />
  ) : (
    <NoteToastWithTimer text1={text1} props={props} />
  );

/** How each type of toast looks: one line a type. */
export const TOAST_TYPES: ToastConfig = {
  noteToast: note,
  customToast: bar('success'),
  success: bar('success'),
  info: bar('success'),
  error: bar('fail'),
  failToast: bar('fail'),
  pillSuccessToast: ({ text1 }) => <SecurityPillToast tone="success" text={text1} />,
  pillErrorToast: ({ text1 }) => <SecurityPillToast tone="error" text={text1} />,
};
