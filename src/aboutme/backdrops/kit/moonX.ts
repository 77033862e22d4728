import { isRTL } from '@/ui/locale/direction';

/** Where a moon hangs within a frame. Right to left the scenery is mirrored, but the stars aren't: it keeps off them. */
export const moonX = (width: number, end: number): number => (isRTL() ? end : width - end);
