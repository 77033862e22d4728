import { StrokeIcon } from './StrokeIcon';

type Props = {
  kind: 'undo' | 'redo';
  size: number;
  color: string;
  strokeWidth?: number;
};

const ARROWS = {
  undo: 'M1 4V10H7M3.51 15A9 9 0 1 0 5.64 5.64L1 10',
  redo: 'M23 4V10H17M20.49 15A9 9 0 1 1 18.36 5.64L23 10',
};

export const HistoryArrowIcon = ({ kind, size, color, strokeWidth = 2.6 }: Props) => (
  <StrokeIcon d={ARROWS[kind]} color={color} size={size} strokeWidth={strokeWidth} />
);
