import { act, render } from '@testing-library/react';
import { createRef, useEffect, useImperativeHandle, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { appState } from '@/platform/appState';
import type { EditFrameProps } from '@/platform/webframe/types';
import type { EditorPage } from './EditorPage';
import { RichTextEditor } from './RichTextEditor';

/** The frames that were mounted, each with the commands it has received. */
const frames: { onLoad: () => void; posted: string[] }[] = [];

vi.mock('@/platform/webframe', () => ({
  pageSurvivesBackground: false,
  EditFrame({ ref, onLoad }: EditFrameProps) {
    const [posted] = useState<string[]>([]);
    useEffect(() => void frames.push({ onLoad, posted }), [onLoad, posted]);
    useImperativeHandle(ref, () => ({
      post: (text) => void posted.push(text),
      focus: () => undefined,
      blur: () => undefined,
    }));
    return null;
  },
}));

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a photo taken for so long that the phone has discarded the page is inserted into the new page', async () => {
  vi.useFakeTimers();
  let notify: () => void = () => undefined;
  const current = vi.spyOn(appState, 'current').mockReturnValue('active');
  vi.spyOn(appState, 'subscribe').mockImplementation((listener) => {
    notify = listener;
    return () => undefined;
  });
  const ref = createRef<EditorPage>();
  render(<RichTextEditor ref={ref} initialContentHTML="<div>a</div>" />);
  await act(async () => frames.at(-1)?.onLoad());

  current.mockReturnValue('background');
  notify();
  vi.advanceTimersByTime(60_000);
  current.mockReturnValue('active');
  notify();
  ref.current?.insertHTML('photo');
  await act(() => vi.advanceTimersByTimeAsync(1000));
  await act(async () => frames.at(-1)?.onLoad());
  expect(frames.at(-1)?.posted.filter((text) => text.includes('photo'))).toHaveLength(1);
});
