import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, type TextInstance, type TextProps } from 'react-native';
import { fitScale, NO_TEXT_FIT, type TextFit } from './textFit';

export function useTextFit(enabled: boolean, minimumFontScale = 0.5, style: TextProps['style']): TextFit {
  const [element, setElement] = useState<TextInstance | null>(null);
  const [scale, setScale] = useState(1);
  const { fontSize = 14 } = StyleSheet.flatten(style) ?? {};

  const fit = useEffectEvent((text: HTMLElement) => {
    const shown = text.style.fontSize;
    text.style.fontSize = `${fontSize}px`;
    setScale(fitScale(text.scrollWidth, text.clientWidth, minimumFontScale));
    text.style.fontSize = shown;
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
