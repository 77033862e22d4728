import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, type TextInstance, type TextProps } from 'react-native';
import { textScale } from '../scaleText';
import { fitScale, NO_TEXT_FIT, type TextFit } from './textFit';

const PASSES = 3;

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
      next = Math.max(smallest, next * fitScale(line.scrollWidth, line.clientWidth, 0));
    }
    // Widths are told in whole points.
    setScale(next < 1 ? Math.max(smallest, next * 0.98) : 1);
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
