import { useEffect, useEffectEvent } from 'react';
import { hasWebGL, lazyScene } from '@/platform/canvas';
import { useSettings } from '@/ui/locale/SettingsContext';
import { showTextToast } from '@/ui/toast/showTextToast';
import type { InkProps } from './Ink.scene';
import { SvgInk } from './SvgInk';

type Props = InkProps & {
  /** Called if the ink can't be loaded, so that nothing could be saved. */
  onFailed: () => void;
};

function FailedInk({ onFailed }: Props) {
  const { t } = useSettings().i18n;
  const leave = useEffectEvent(() => {
    const reason = hasWebGL() ? 'drawingCanvas.notOpened' : 'needsWebGL';
    showTextToast(t(reason), { position: 'top' });
    onFailed();
  });
  useEffect(() => leave(), []);
  return null;
}

export const LazyInk = lazyScene<Props>(async () => (await import('./Ink.scene')).Ink, {
  Waiting: SvgInk,
  Failed: FailedInk,
});
