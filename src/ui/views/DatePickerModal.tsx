import DatePicker from 'react-native-date-picker';
import type { DatePickerModalProps } from './datePicker';

/** The phone's own picker. */
export const DatePickerModal = (props: DatePickerModalProps) => <DatePicker modal {...props} />;
