import { useWindowDimensions } from 'react-native';
import { isDesktopWidth } from './desktopWidth';

export const useDesktopLayout = () => isDesktopWidth(useWindowDimensions().width);
