/** Endings after the Russian word for "with", and those of the basic form. The first match counts. */
const ENDINGS: readonly (readonly [RegExp, string])[] = [
  [/^Петром$/, 'Пётр'],
  [/^Павлом$/, 'Павел'],
  [/^Львом$/, 'Лев'],
  [/ой$/, 'а'],
  [/(?<=[жшчщц])ей$/, 'а'],
  [/[её]й$/, 'я'],
  [/(?<=[жшчщц])ем$/, ''],
  [/(?<=[аеиоуэюя])ем$/, 'й'],
  [/ем$/, 'ь'],
  [/ом$/, ''],
];

/**
 * Returns the basic form of a name that follows "с" or "со": "Маша" for "Машей". If one of its words has another
 * ending, such as that of a surname, the name stays as it is.
 */
export function russianNameAfterWith(name: string): string {
  const words = name.split(' ').map((word) => {
    const [pattern, ending] = ENDINGS.find(([each]) => each.test(word)) ?? [];
    return pattern && word.replace(pattern, ending ?? '');
  });
  return words.every((word) => word !== undefined) ? words.join(' ') : name;
}
