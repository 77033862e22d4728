type FlagAreas = Readonly<Record<string, Readonly<Record<string, unknown>>>>;

/** An area that matches shows all of its flags. */
export function matchingFlags(areas: FlagAreas, text: string): { area: string; names: string[] }[] {
  const query = text.trim().toLowerCase();
  return Object.entries(areas).flatMap(([area, flags]) => {
    const isWhole = area.toLowerCase().includes(query);
    const names = Object.keys(flags).filter((name) => isWhole || name.includes(query));
    return names.length > 0 ? [{ area, names: names.toSorted() }] : [];
  });
}
