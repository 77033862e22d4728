import { createContext } from 'react';

/** Whether the user can go from the room to the village. */
export const IsBesideVillage = createContext(false);
