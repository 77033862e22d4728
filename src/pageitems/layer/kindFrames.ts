import { itemBoxSize } from '@/data/items/place/itemGeometry';
import { textOf } from '@/data/items/itemParts';
import { treasureTapPad, treasureTapZone } from '@/data/items/treasures/treasure';
import { formatVoiceTime, VOICE_TAP_ZONE, voiceNoteContentOf } from '@/data/items/words/voiceNote';
import type { PageItem, PageItemKind, Rect, Size } from '@/data/items/types';
import { isRecord } from '@/data/store/json';
import { treasureA11yLabel } from '@/gifts/labels/treasureA11yLabel';
import { getStickerName } from '@/stickers/catalog/names/stickerNames';
import type { I18n } from '@/ui/locale/i18n';

/** How the items of a kind answer to touches, and what they are called. */
export type KindFrame = {
  /** A tap on the selected item opens it. */
  editable?: true;
  /** Gives way a little under the finger. */
  pressFeedback?: true;
  tapZone?: {
    area: (scale: number) => Rect;
    label: 'voiceNote.playPause' | 'gifts.a11y.treasureHint';
    whileSelected?: true;
  };
  /** How far beyond its box an item can still be hit, in its own pixels. */
  tapPad?: (scale: number) => number;
  /** The scales at which the art is sharp. */
  scaleSteps?: readonly number[];
  /** In place of the kind's name. */
  label?: (i18n: I18n, item: PageItem) => string;
  /** What is written on an item, said after its name. */
  words?: (item: PageItem) => unknown;
};

export const KIND_FRAMES: Readonly<Record<PageItemKind, KindFrame>> = {
  sticker: { label: stickerLabel },
  stickyNote: { editable: true, words: ({ title, text }) => textOf(title) || text },
  textBox: { editable: true, words: ({ text }) => text },
  photo: { editable: true, words: ({ caption }) => caption },
  cutout: { editable: true, words: ({ caption }) => caption },
  drawing: { editable: true },
  photoFrame: { editable: true, pressFeedback: true },
  frameGrid: { editable: true },
  voiceNote: {
    tapZone: { area: () => VOICE_TAP_ZONE, label: 'voiceNote.playPause', whileSelected: true },
    words: (item) => formatVoiceTime(voiceNoteContentOf(item).durationMs),
  },
  treasure: {
    tapZone: { area: treasureTapZone, label: 'gifts.a11y.treasureHint' },
    tapPad: treasureTapPad,
    scaleSteps: [0.5, 1, 1.5, 2, 2.5, 3, 3.5, 4],
    label: treasureA11yLabel,
  },
  paper: {},
};

function stickerLabel({ t, locale }: I18n, { stickerObj }: PageItem): string {
  const id = isRecord(stickerObj) ? Number(stickerObj.id) : Number.NaN;
  return [t('journalA11y.layer.kind.sticker'), getStickerName(id, locale)].filter(Boolean).join(', ');
}

const TOUCH_SIZE = 44;

/** Small items stay as easy to hit as a button. */
export function touchPad(size: Size, scale: number): number {
  const { width, height } = itemBoxSize(size);
  return Math.max(0, (TOUCH_SIZE / scale - Math.min(width, height)) / 2);
}
