import { StrokeIcon } from '@/ui/marks/StrokeIcon';

const BOX =
  'M8.5 9H7A1.5 1.5 0 0 0 5.5 10.5V19.5A1.5 1.5 0 0 0 7 21H17A1.5 1.5 0 0 0 18.5 19.5V10.5A1.5 1.5 0 0 0 17 9H15.5';
const ARROW = 'M12 14.5V3.5M8.5 7L12 3.5L15.5 7';

export const ShareGlyph = ({ color }: { color: string }) => (
  <StrokeIcon d={BOX + ARROW} size={18} strokeWidth={1.8} color={color} />
);
