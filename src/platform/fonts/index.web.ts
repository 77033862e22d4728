import { useFonts as useExpoFonts } from 'expo-font';
import type { FontFiles } from './index';

/**
 * Passes the weight in a family's name ("Montserrat_700Bold") on to the browser. Otherwise the browser would embolden
 * a bold font once more, and draw characters from fallback fonts too thin.
 */
export function useFonts(files: FontFiles): { isLoaded: boolean; error: Error | null } {
  const [isLoaded, error] = useExpoFonts(
    Object.fromEntries(
      Object.entries(files).map(([family, uri]) => [family, { uri, weight: weightOf(family) }]),
    ),
  );
  return { isLoaded, error };
}

const weightOf = (family: string) => /_(\d00)/.exec(family)?.[1];

/**
 * Declares the fonts to the browser, which downloads each one only once a text with characters in `unicodeRange` uses
 * it.
 */
export function declareFonts(files: FontFiles, unicodeRange = 'U+0-10FFFF'): void {
  const style = document.createElement('style');
  style.textContent = Object.entries(files)
    .map(
      ([family, file]) =>
        `@font-face { font-family: "${family}"; src: url("${file}"); font-weight: ${weightOf(family) ?? 'normal'}; unicode-range: ${unicodeRange} }`,
    )
    .join('\n');
  document.head.append(style);
}

export async function loadGlyphs(families: readonly string[], characters: string): Promise<void> {
  await Promise.all(
    families.map((family) => document.fonts.load(`${weightOf(family) ?? ''} 1em "${family}"`, characters)),
  );
}
