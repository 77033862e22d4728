import { useWindowDimensions } from 'react-native';
import type { Picture } from '@/ui/art/picture';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { useLowWindow } from '@/ui/views/useLowWindow';
import { OnboardingIllustration } from './OnboardingIllustration';
import { PopIn } from './PopIn';

const SMALL_WINDOW = 740;
const SMALL = 0.64;

/** A picture that gives way to what is said: smaller in a small window, and none on a phone that lies on its side. */
export function StepPicture({ art }: { art: Picture }) {
  const { height } = useWindowDimensions();
  const still = usePrefersReducedMotion();
  const scale = height < SMALL_WINDOW ? SMALL : 1;
  if (useLowWindow()) return null;
  return (
    <PopIn still={still}>
      <OnboardingIllustration source={art.source} width={art.width * scale} height={art.height * scale} />
    </PopIn>
  );
}
