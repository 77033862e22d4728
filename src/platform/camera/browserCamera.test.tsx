import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { CameraPreview } from './CameraPreview';

it('turns off each camera before it starts the next one, even if the first was still starting', async () => {
  const log: string[] = [];
  const started: (() => void)[] = [];
  const getUserMedia = ({ video: { facingMode } }: { video: { facingMode: string } }) => {
    log.push(`${facingMode} on`);
    const track = { stop: () => log.push(`${facingMode} off`), getSettings: () => ({ facingMode }) };
    const stream = { getTracks: () => [track], getVideoTracks: () => [track] };
    return new Promise((resolve) => void started.push(() => resolve(stream)));
  };
  Object.assign(navigator, { mediaDevices: { getUserMedia } });

  const { rerender, unmount } = render(<CameraPreview facing="back" />);
  await vi.waitFor(() => expect(started).toHaveLength(1));
  rerender(<CameraPreview facing="front" />);
  started[0]?.();
  await vi.waitFor(() => expect(started).toHaveLength(2));
  unmount();
  started[1]?.();
  await vi.waitFor(() => expect(log).toEqual(['environment on', 'environment off', 'user on', 'user off']));
});

it('reports a camera that another app is using, can then start the other one, and reports if that is unplugged', async () => {
  const track: { getSettings: () => object; onended?: () => void } = { getSettings: () => ({}) };
  const stream = Object.assign(new MediaStream(), { getTracks: () => [], getVideoTracks: () => [track] });
  const getUserMedia = vi.fn(async () => stream);
  getUserMedia.mockRejectedValueOnce(new DOMException('In use', 'NotReadableError'));
  Object.assign(navigator, { mediaDevices: { getUserMedia } });
  const onError = vi.fn();
  const { rerender } = render(<CameraPreview facing="back" onError={onError} />);
  await vi.waitFor(() => expect(onError).toHaveBeenCalledOnce());
  rerender(<CameraPreview facing="front" onError={onError} />);
  await vi.waitFor(() => expect(track.onended).toBeDefined());
  track.onended?.();
  expect(onError).toHaveBeenCalledTimes(2);
});
