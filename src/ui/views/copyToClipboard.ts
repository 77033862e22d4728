import { clipboard } from '@/platform/clipboard';

/** Whether the text was copied. */
export const copyToClipboard = (text: string): Promise<boolean> => clipboard.copy(text);
