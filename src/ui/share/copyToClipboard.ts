import { clipboard } from '@/platform/clipboard';
import type { I18n } from '../locale/i18n';
import { showTextToast } from '../toast/showTextToast';

/** Resolves to whether the text was copied. If it wasn't, the user is told, so that they don't paste something else. */
export async function copyToClipboard(text: string, { t }: I18n): Promise<boolean> {
  const isCopied = await clipboard.copy(text);
  if (!isCopied) showTextToast(t('error'), { position: 'top' });
  return isCopied;
}
