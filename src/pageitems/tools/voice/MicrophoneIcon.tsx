import { StrokeIcon } from '@/ui/marks/StrokeIcon';

const MICROPHONE =
  'M12 3a3 3 0 0 1 3 3v5a3 3 0 0 1-6 0V6a3 3 0 0 1 3-3ZM5.5 11.5a6.5 6.5 0 0 0 13 0M12 18V21';

export const MicrophoneIcon = (props: { size: number; color: string }) => (
  <StrokeIcon {...props} d={MICROPHONE} />
);
