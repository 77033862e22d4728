import { AppColors } from '@/ui/theme/AppColors';

/** Pills over the scene stay white by night, and their words dark. */
export const ON_WHITE = AppColors.text.light;
