import type { HandedPhotos, PagePhotoContents, PhotoPlacement, PickedPhoto } from '../types';
import {
  decideOnPagePhoto,
  emptySelection,
  limitSelection,
  onPageMaxSelection,
  type PhotoSelection,
  pickOnly,
  togglePhoto,
  withHandedPhotos,
  withSelectionLimit,
} from './photoSelection';

export type PickerRoute = 'library' | 'camera' | 'review' | 'onPage' | 'cutoutCamera' | 'cutoutMake';

type CutoutOrigin = 'library' | 'cutoutCamera';

/** What the opener asks for; it stays the same while the flow is open, but for the limit. */
export type PickerOptions = {
  initialPlacement: PhotoPlacement;
  /** How many photos the text still takes. */
  maxSelection: number;
  pickOne?: boolean;
  /** The first photo that is tapped is the one. */
  fillOnTap?: boolean;
};

export type PickerState = {
  placement: PhotoPlacement;
  route: PickerRoute;
  selection: PhotoSelection;
  /** From the system's picker, the camera or a drop; the newest first. */
  brought: readonly PickedPhoto[];
  cutoutSource: { photo: PickedPhoto; from: CutoutOrigin } | null;
  /** The photo on which the review opens. */
  reviewStart: number;
  /** Whether photos stand side by side in the text. */
  group: boolean;
  /** What photos for the page have been given so far. */
  contents: PagePhotoContents;
  albumsOpen: boolean;
  /** The last photo for which there was no room. */
  pending: PickedPhoto | null;
};

export const takesOne = (placement: PhotoPlacement, { pickOne }: PickerOptions): boolean =>
  placement === 'cutout' || pickOne === true;

export function limitOf(placement: PhotoPlacement, options: PickerOptions): number {
  if (takesOne(placement, options)) return 1;
  return placement === 'onPage' ? (onPageMaxSelection(decideOnPagePhoto()) ?? 0) : options.maxSelection;
}

/** As the flow opens, with the photos that it was handed; `refused` when there was no room for all. */
export function startPicker(options: PickerOptions, handed: HandedPhotos | null, canCutOut: boolean) {
  const wished = options.initialPlacement;
  const placement = wished === 'cutout' && !canCutOut ? 'inText' : wished;
  const start: PickerState = {
    placement,
    route: placement === 'cutout' && !handed ? 'cutoutCamera' : 'library',
    selection: emptySelection(limitOf(placement, options)),
    brought: [],
    cutoutSource: null,
    reviewStart: 0,
    group: true,
    contents: {},
    albumsOpen: false,
    pending: null,
  };
  if (!handed) return { state: start, refused: false };
  const single = takesOne(placement, options);
  const photos = options.fillOnTap ? handed.photos.slice(0, 1) : handed.photos;
  const { selection, refused } = withHandedPhotos(start.selection, photos, { single });
  return { state: { ...withBrought(start, photos), selection }, refused };
}

/** New photos stand before the ones that were there. */
function withBrought(state: PickerState, photos: readonly PickedPhoto[]): PickerState {
  const known = new Set(state.brought.map(({ id }) => id));
  const added = photos.filter(({ id }) => !known.has(id) && known.add(id));
  return { ...state, brought: [...added, ...state.brought] };
}

/** The same, and they are chosen while there is room. */
export function withChosen(
  state: PickerState,
  photos: readonly PickedPhoto[],
  options: PickerOptions,
): PickerState {
  const single = takesOne(state.placement, options);
  const { selection } = withHandedPhotos(state.selection, photos, { single });
  return { ...withBrought(state, photos), selection };
}

/** After a tap on a photo. */
export function withToggled(state: PickerState, photo: PickedPhoto, options: PickerOptions) {
  if (takesOne(state.placement, options))
    return { state: { ...state, selection: pickOnly(state.selection, photo) }, refused: false };
  const { selection, refused } = togglePhoto(state.selection, photo);
  return { state: { ...state, selection, pending: refused ? photo : state.pending }, refused };
}

/** Under another limit: what the user has done so far stays, as far as there is room. */
export function withLimit(state: PickerState, max: number): PickerState {
  if (state.route !== 'library') return { ...state, selection: limitSelection(state.selection, max) };
  return { ...state, selection: withSelectionLimit(state.selection, max, state.pending), pending: null };
}

/** On from the library, to the photo at `index`. */
export function afterLibrary(state: PickerState, index: number, now: number): PickerState {
  const { placement, selection } = state;
  const [first] = selection.photos;
  if (!first) return state;
  if (placement === 'cutout')
    return {
      ...state,
      route: 'cutoutMake',
      reviewStart: index,
      cutoutSource: { photo: first, from: 'library' },
    };
  if (placement === 'inText') return { ...state, route: 'review', reviewStart: index };
  const photos = selection.photos.map((photo) => (photo.takenAt ? photo : { ...photo, takenAt: now }));
  return { ...state, route: 'onPage', reviewStart: index, selection: { ...selection, photos } };
}

export const withEdited = (state: PickerState, index: number, photo: PickedPhoto): PickerState => ({
  ...state,
  selection: {
    ...state.selection,
    photos: state.selection.photos.map((old, i) => (i === index ? photo : old)),
  },
});
