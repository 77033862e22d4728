/** The most characters that fit on the door. */
export const VILLAGE_NAME_MAX = 12;

/** Unseen, they would turn or hide the words around a name. */
const UNSEEN = /[\u200B\u200E\u200F\u202A-\u202E\u2060-\u2069]/g;

const tidy = (text: string): string[] =>
  Array.from(text.replaceAll(UNSEEN, '').replaceAll(/\s+/gu, ' ').trim());

/** A name as it stands on the door; null for one that is empty or too long. */
export function cleanVillageName(text: string): string | null {
  const letters = tidy(text);
  return letters.length >= 1 && letters.length <= VILLAGE_NAME_MAX ? letters.join('') : null;
}

/** Somebody else's name: whatever came, no more than fits on a door. */
export const nameOnDoor = (text: string): string => tidy(text).slice(0, VILLAGE_NAME_MAX).join('').trim();
