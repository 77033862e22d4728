import { createContext } from 'react';
import { AppColors } from '@/ui/theme/AppColors';

/** The page's text colour, which text boxes in the basic colour follow. */
export const PageTextColorContext = createContext<string>(AppColors.text.light);
