import { rising } from '@/ui/motion/entranceStep';
import { timelineMarks } from '../kit/motion/timelineMarks';

export const NOTIF_PROMPT_TIMELINE = {
  headline: rising(50, 385, 550, 10),
  nollo: rising(150, 350, 650, 12),
  preview: rising(450, 420, 600, -14),
  chips: rising(550, 385, 550, 6),
  actions: rising(650, 385, 550, 12),
};

export const NOTIF_PROMPT_TIMELINE_MARKS = timelineMarks(NOTIF_PROMPT_TIMELINE);
