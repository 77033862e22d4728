import { createContext } from 'react';

/** Whether a sheet that rests at several heights lies around. */
export const BottomSheetContext = createContext({ isInBottomSheet: false });
