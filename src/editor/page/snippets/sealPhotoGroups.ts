export const PHOTO_GROUP_CLASS = 'photo-group';

/** Keeps the caret out of rows of photos. */
export function sealPhotoGroups(root: ParentNode): number {
  const groups = root.querySelectorAll(`.${PHOTO_GROUP_CLASS}`);
  for (const group of groups) {
    if (group.getAttribute('contenteditable') !== 'false') group.setAttribute('contenteditable', 'false');
  }
  return groups.length;
}
