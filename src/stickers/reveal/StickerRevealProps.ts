import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { DrawType } from '@/stickers/draws/batch';

export type StickerRevealProps = {
  /** The user has it already: nothing is drawn. */
  awardedStickerId?: number;
  /** Draws one sticker of this pack. */
  targetedPack?: { packId: number; stickerIds: readonly number[] };
  drawType?: DrawType;
  title?: string;
  ctaLabel?: string;
  collectionProgress?: boolean;
  layout?: 'frame';
  /** In place of the sticker's picture, in a frame. */
  largeArt?: ImageSourcePropType;
  footer?: ReactNode;
  /** The user has seen enough, or there was nothing to draw. */
  onClose: () => void;
};
