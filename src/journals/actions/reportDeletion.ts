import type { I18n } from '@/ui/locale/i18n';
import { runOnceClosed } from '@/ui/modal/runOnceClosed';
import { showTextToast } from '@/ui/toast/showTextToast';
import { showTrashToast } from './showTrashToast';

/**
 * Says whether something could be deleted, once the open dialog has closed. Call this as soon as the user has confirmed,
 * since another window may be open when a slow deletion ends.
 */
export function reportDeletion(
  deletion: Promise<unknown>,
  deletedText: 'noteDeleted' | 'notebookDeleted',
  { t }: I18n,
  statusBarHeight: number,
): void {
  const isDeleted = deletion.then(
    () => true,
    () => false,
  );
  runOnceClosed(async () => {
    if (await isDeleted) showTrashToast(t(deletedText), statusBarHeight);
    else showTextToast(t('journalSelect.deleteFailed'), { position: 'top' });
  });
}
