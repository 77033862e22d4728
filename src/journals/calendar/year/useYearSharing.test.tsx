import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import * as capturing from '@/platform/capture';
import * as toasts from '@/ui/toast/showTextToast';
import { UiProviders } from '@/ui/UiProviders';
import { useYearSharing } from './useYearSharing';

it('reports that the year couldn’t be shared, and lets the user try again', async () => {
  const drawing = vi.spyOn(capturing, 'captureView').mockRejectedValue(new Error('No room'));
  const toast = vi.spyOn(toasts, 'showTextToast').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  const { result } = renderHook(() => useYearSharing(2026), { wrapper: UiProviders });
  for (const times of [1, 2]) {
    await act(() => result.current.share());
    expect(drawing).toHaveBeenCalledTimes(times);
    expect(toast).toHaveBeenLastCalledWith('Couldn’t share your year. Try again.');
  }
});
