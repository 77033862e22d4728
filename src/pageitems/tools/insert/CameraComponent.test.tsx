import { act, fireEvent, render, screen } from '@testing-library/react';
import { useImperativeHandle } from 'react';
import { expect, it, vi } from 'vitest';
import { alerts } from '@/platform/alert';
import type { CameraPreviewProps } from '@/platform/camera';
import { makeI18nForLocale } from '@/ui/locale/i18n';
import { UiProviders } from '@/ui/UiProviders';
import { CameraComponent } from './CameraComponent';

let preview: CameraPreviewProps;
const handle = {
  takePicture: vi.fn(async () => ({ uri: 'blob:photo', width: 4, height: 3 })),
  pause: vi.fn(async () => undefined),
  resume: vi.fn(async () => undefined),
};
vi.mock('@/platform/camera', () => ({
  camera: { isAllowed: async () => true },
  CameraPreview: (props: CameraPreviewProps) => {
    preview = props;
    useImperativeHandle(props.ref, () => handle);
    return null;
  },
}));

it('takes a photo once the camera is ready, lets the user retake it, and returns the accepted one', async () => {
  const onCapture = vi.fn();
  const i18n = makeI18nForLocale('en');
  render(
    <UiProviders colorTheme="light" locale="en" startScreen="journals">
      <CameraComponent onCapture={onCapture} onClose={vi.fn()} colorTheme="light" i18n={i18n} />
    </UiProviders>,
  );
  const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));
  await screen.findByText('Cancel');
  await press('Take a photo');
  expect(alerts.current()?.message).toBe(i18n.t('cameraView.cameraNotReady'));
  expect(handle.takePicture).not.toHaveBeenCalled();

  act(() => preview.onReady?.());
  await press(i18n.t('journalPhotos.flipCamera'));
  expect(preview.facing).toBe('front');
  await press('Take a photo');
  await press('Retake');
  expect(handle.resume).toHaveBeenCalledOnce();
  await press('Take a photo');
  await press('Use photo');
  expect(onCapture.mock.calls).toEqual([['blob:photo', 4, 3]]);
});
