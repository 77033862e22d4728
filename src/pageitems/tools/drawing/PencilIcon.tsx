import { StrokeIcon } from '@/ui/marks/StrokeIcon';

const PENCIL =
  'M4.5 19.5L5.6 14.9L16.1 4.4a2.1 2.1 0 0 1 3 0l.5.5a2.1 2.1 0 0 1 0 3L9.1 18.4ZM14 6.5L17.5 10';

export const PencilIcon = (props: { size: number; color: string }) => <StrokeIcon {...props} d={PENCIL} />;
