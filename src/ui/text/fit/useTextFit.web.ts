import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, type TextInstance, type TextProps } from 'react-native';
import { textScale } from '../scaleText';
import { fitScale, NO_TEXT_FIT, type TextFit } from './textFit';

/** Some computers give letters whole widths, which shrink in steps. */
const PASSES = 6;

export function useTextFit(enabled: boolean, text: TextProps): TextFit {
  const [element, setElement] = useState<TextInstance | null>(null);
  const [scale, setScale] = useState(1);
  const { fontSize = 14 } = StyleSheet.flatten(text.style) ?? {};
  const wanted = textScale(text);
  const fullSize = fontSize * wanted;
  // What the user has enlarged may shrink as far as the usual letters do.
  const smallest = (text.minimumFontScale ?? 0.5) / Math.max(wanted, 1);

  const fit = useEffectEvent((line: HTMLElement) => {
    const shown = line.style.fontSize;
    let next = 1;
    // What is around and between the letters doesn't shrink with them.
    for (let pass = 0; pass < PASSES; pass++) {
      line.style.fontSize = `${fullSize * next}px`;
      const step = fitScale(wholeWidth(line), widthOf(line), 0);
      if (step === 1) break;
      next = Math.max(smallest, next * step);
    }
    setScale(next);
    line.style.fontSize = shown;
  });
  useEffect(() => {
    if (!(element instanceof HTMLElement)) return undefined;
    const resized = new ResizeObserver(() => fit(element));
    const reworded = new MutationObserver(() => fit(element));
    resized.observe(element.parentElement ?? element);
    reworded.observe(element, { characterData: true, childList: true, subtree: true });
    return () => {
      resized.disconnect();
      reworded.disconnect();
    };
  }, [element]);

  if (!enabled) return NO_TEXT_FIT;
  return { ref: setElement, style: scale < 1 ? { fontSize: fontSize * scale } : null };
}

/** With its fractions: a line that lacks half a point is cut as well. */
const widthOf = (line: HTMLElement) => parseFloat(getComputedStyle(line).width) || 0;

/** What the line would take if nothing around it held it back. */
function wholeWidth(line: HTMLElement): number {
  const { cssText } = line.style;
  Object.assign(line.style, { width: 'max-content', maxWidth: 'none', flex: 'none' });
  const width = widthOf(line);
  line.style.cssText = cssText;
  return width;
}
