import { surprisesArt } from '@/ui/art/surprises.generated';

export const GIFT_CLOSED_ART = surprisesArt['room/reward/gift-closed'];
