import { DOUBLE_TAP_SLOP_PX, DOUBLE_TAP_WINDOW_MS } from '../protocol';
import { collapseTo, placeAtEnd } from './caret';
import { edit } from './history';
import { askForPictures, pictureOf, togglePlaying } from './media';
import { content, post } from './page';

type Tap = { x: number; y: number; at: number };

let isProtected = false;
let isDisabled = false;
let lastTap: Tap | undefined;
/** Where the user asked to write. */
let unlockedAt: Tap | undefined;

export function listenToTaps() {
  // Not as a finger comes down: it may be about to scroll.
  document.addEventListener('pointerup', () => post('WEBVIEW_DESELECT_STICKERS'));
  // A tap on a picture opens it; it doesn't bring up the keyboard.
  content.addEventListener('mousedown', (event) => {
    if (targetOf(event, 'img, .voice-note, .x-todo-box')) event.preventDefault();
  });
  content.addEventListener('click', (event) => {
    post('CONTENT_CLICK');
    const image = targetOf(event, 'img[data-filename]');
    const note = targetOf(event, '.voice-note');
    const box = targetOf(event, '.x-todo-box')?.querySelector('input');
    if (image) openImage(image);
    else if (note) togglePlaying(note);
    else if (box && !isLocked()) edit(() => box.toggleAttribute('checked'));
    else watchDoubleTap(event);
  });
  document.addEventListener('mousedown', (event) => {
    if (isOutside(event)) event.preventDefault();
  });
  document.addEventListener('click', writeBelow);
}

/** Below a short text the whole page is there to write on. */
function writeBelow(event: Event) {
  if (isLocked() || !isOutside(event)) return;
  content.focus({ preventScroll: true });
  placeAtEnd();
}

export function setLock(change: { isProtected?: boolean; isDisabled?: boolean }) {
  ({ isProtected = isProtected, isDisabled = isDisabled } = change);
  content.contentEditable = isLocked() ? 'false' : 'true';
  if (isLocked() || !unlockedAt) return;
  const range = document.caretRangeFromPoint(unlockedAt.x, unlockedAt.y);
  unlockedAt = undefined;
  content.focus({ preventScroll: true });
  if (range) collapseTo(range.startContainer, range.startOffset);
}

export const isLocked = () => isProtected || isDisabled;

function watchDoubleTap({ clientX: x, clientY: y, timeStamp: at }: MouseEvent) {
  if (!isProtected || isDisabled) return;
  const tap = { x, y, at };
  const isDouble =
    lastTap &&
    at - lastTap.at <= DOUBLE_TAP_WINDOW_MS &&
    Math.hypot(x - lastTap.x, y - lastTap.y) <= DOUBLE_TAP_SLOP_PX;
  lastTap = isDouble ? undefined : tap;
  if (!isDouble) return;
  unlockedAt = tap;
  post('EDIT_PROTECTION_UNLOCKED');
}

function openImage(image: HTMLElement) {
  const { filename = '', uri = '', drawing, strokes } = image.dataset;
  const src = pictureOf(filename);
  if (!src) askForPictures();
  post('IMAGE_CLICKED', { filename, uri, src, drawing, strokes });
}

const isOutside = ({ target }: Event) => !(target instanceof Node && content.contains(target));

const targetOf = ({ target }: Event, selector: string) =>
  target instanceof Element ? target.closest<HTMLElement>(selector) : null;
