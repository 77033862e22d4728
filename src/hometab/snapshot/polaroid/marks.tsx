import { StrokeIcon } from '@/ui/marks/StrokeIcon';

type Props = { size?: number; color?: string };

export const PencilMark = ({ size = 16, color = '#6750C9' }: Props) => (
  <StrokeIcon
    d="M5 19L6 15L16.2 4.8A1.8 1.8 0 0 1 18.8 4.8L19.2 5.2A1.8 1.8 0 0 1 19.2 7.8L9 18L5 19M14.5 6.5L17.5 9.5"
    size={size}
    color={color}
  />
);

export const ShareMark = ({ size = 16, color = '#FFFFFF' }: Props) => (
  <StrokeIcon
    d="M12 15V3.5M8 7.2L12 3.5L16 7.2M8 10.5H6.5A1.5 1.5 0 0 0 5 12V19A1.5 1.5 0 0 0 6.5 20.5H17.5A1.5 1.5 0 0 0 19 19V12A1.5 1.5 0 0 0 17.5 10.5H16"
    size={size}
    color={color}
  />
);

export const SaveMark = ({ size = 16, color = '#2C2440' }: Props) => (
  <StrokeIcon d="M12 4V15.5M7.5 11.2L12 15.5L16.5 11.2M5 20H19" size={size} color={color} />
);
