import { useWindowDimensions } from 'react-native';

const SHORT = 700;

/** Whether the window is shorter than those of most phones. Pictures then leave their room to words and buttons. */
export const useShortWindow = (): boolean => useWindowDimensions().height < SHORT;
