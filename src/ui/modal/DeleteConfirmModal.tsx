import { TrashMark } from '@/ui/marks/marks';
import { AppColors } from '@/ui/theme/AppColors';
import { ConfirmModal, type ConfirmModalProps } from './ConfirmModal';

/** Asks before something is deleted. */
export const DeleteConfirmModal = (props: ConfirmModalProps) => (
  <ConfirmModal confirmColor={AppColors.errorRed} {...props} mark={<TrashMark size={48} />} />
);
