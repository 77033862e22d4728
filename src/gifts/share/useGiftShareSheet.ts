import type { ReactNode } from 'react';
import type { GiftSetCompletion } from '@/gifts/ledger/giftRules';

type GiftShareSheet = {
  open: (completion: GiftSetCompletion, source: 'set_complete' | 'album_header') => void;
  /** The sheet itself, to stand beside what opens it. */
  element: ReactNode;
};

// TODO: share the picture of a finished set; until then nothing offers it.
export const useGiftShareSheet = (): GiftShareSheet | null => null;
