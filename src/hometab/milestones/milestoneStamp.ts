import { MILESTONE_STAMPS, MILESTONE_TROPHY } from '@/room/catalogue/milestones.generated';
import type { Picture } from '@/ui/art/picture';

export { MILESTONE_TROPHY };

const stamps = new Map(Object.entries(MILESTONE_STAMPS));

export const milestoneStamp = (id: string): Picture | undefined => stamps.get(id);
