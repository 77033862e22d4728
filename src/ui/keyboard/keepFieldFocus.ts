import type { ViewProps } from 'react-native';

/** For tools beside a text field: the field stays focused while they are used. Phones do so by themselves. */
export const keepFieldFocus: ViewProps = {};
