import { useEffect, useState } from 'react';

const waiting = new Map<string, string>();

/**
 * What is typed into a sheet, such as "intro". When the lock takes the sheet away, the words wait until it is opened
 * again; who closes it lets them go.
 */
export function useTyped(sheet: string, { initial = '', isOpen }: { initial?: string; isOpen: boolean }) {
  const [text, setText] = useState(() => waiting.get(sheet) ?? initial);
  useEffect(() => {
    if (!isOpen) waiting.delete(sheet);
  }, [isOpen, sheet]);
  const type = (next: string) => {
    waiting.set(sheet, next);
    setText(next);
  };
  return [text, type] as const;
}
