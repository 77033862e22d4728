import { createContext, useContext } from 'react';
import type { RecapCopy } from '../copy/recapCopy';
import type { RecapModel } from '../model/RecapModel';
import type { RecapColors } from './recapColors';

/** Where a story leads. */
export type RecapStoryActions = {
  close: () => void;
  openEntry: (uniqueId: string) => void;
  openJar: () => void;
  openAlbum: () => void;
  openMonth: (key: string) => void;
  writeEntry: () => void;
  /** The month or year as a book. */
  openBook: () => void;
};

/** The picture that stands for the time, and whose month and day it is of. */
export type RecapRoom = {
  file: string | null;
  stickerId: number | null;
  month: string;
  date: string;
};

/** What every card of a story draws with. */
export type RecapCards = Omit<RecapStoryActions, 'close'> & {
  model: RecapModel;
  copy: RecapCopy;
  colors: RecapColors;
  room: RecapRoom;
  /** Of what a card tells below or beside its title. */
  width: number;
};

/** The height of the page on which a card lies; 0 until it is known. */
export const PageHeight = createContext(0);

export const RecapCardContext = createContext<RecapCards | null>(null);

export function useRecapCards(): RecapCards {
  const cards = useContext(RecapCardContext);
  if (!cards) throw new Error('A card stands outside of a story');
  return cards;
}
