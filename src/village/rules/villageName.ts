/** The most characters that fit on the door. */
export const VILLAGE_NAME_MAX = 12;

/** A name as it stands on the door; null for one that is empty or too long. */
export function cleanVillageName(text: string): string | null {
  const name = text.replaceAll(/\s+/gu, ' ').trim();
  const length = Array.from(name).length;
  return length >= 1 && length <= VILLAGE_NAME_MAX ? name : null;
}
