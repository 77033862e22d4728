import { useFonts as useExpoFonts } from 'expo-font';
import type { FontFiles } from './index';

export type { FontFiles };

/**
 * Browsers are told the weight that stands in a family's name ("Montserrat_700Bold"): then a bold text is neither made
 * bolder still, nor drawn thin where its letters come from another font.
 */
export function useFonts(files: FontFiles): { isLoaded: boolean; error: Error | null } {
  const [isLoaded, error] = useExpoFonts(
    Object.fromEntries(
      Object.entries(files).map(([family, uri]) => [family, { uri, weight: /_(\d00)/.exec(family)?.[1] }]),
    ),
  );
  return { isLoaded, error };
}
