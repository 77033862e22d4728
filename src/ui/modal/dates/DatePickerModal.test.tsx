import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { UiProviders } from '@/ui/UiProviders';
import { DatePickerModal } from './DatePickerModal';

it.each([
  ['date', '2025-02-03', new Date(2025, 1, 3, 21, 10)],
  ['time', '07:35', new Date(2026, 9, 14, 7, 35)],
  ['date', '', new Date(2026, 9, 14, 21, 10)],
] as const)('changes nothing but the %s when the user enters "%s"', (mode, value, expected) => {
  const onConfirm = vi.fn();
  const date = new Date(2026, 9, 14, 21, 10);
  const { unmount } = render(
    <UiProviders>
      <DatePickerModal open mode={mode} date={date} title="When" onConfirm={onConfirm} onCancel={vi.fn()} />
    </UiProviders>,
  );
  fireEvent.change(screen.getByLabelText('When', { selector: 'input' }), { target: { value } });
  fireEvent.click(screen.getByRole('button', { name: 'Confirm' }));
  expect(onConfirm).toHaveBeenCalledWith(expected);
  unmount();
});
