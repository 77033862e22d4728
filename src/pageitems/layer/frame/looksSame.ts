type Props = Readonly<Record<string, unknown>>;

/**
 * Props whose changes don't require a new render. Content and accessory have keys, which are compared instead, and
 * callbacks read the latest state when they are called.
 */
const IGNORED_PROPS: readonly string[] = ['content', 'accessory', 'enableEditorOnMainThread'];

/** Whether an item looks the same with new props, so that it needn't be rendered again. */
export const looksSame = (before: Props, after: Props): boolean =>
  Object.keys(after).every((name) => IGNORED_PROPS.includes(name) || isSame(before[name], after[name]));

function isSame(before: unknown, after: unknown): boolean {
  if (Object.is(before, after)) return true;
  if (typeof before !== 'object' || typeof after !== 'object' || !before || !after) return false;
  const [oldEntries, newEntries] = [Object.entries(before), Object.entries(after)];
  return (
    oldEntries.length === newEntries.length &&
    newEntries.every(
      ([name, value], i) => oldEntries[i]?.[0] === name && Object.is(oldEntries[i]?.[1], value),
    )
  );
}
