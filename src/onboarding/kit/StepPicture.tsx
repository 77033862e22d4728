import { useWindowDimensions } from 'react-native';
import type { Picture } from '@/ui/art/picture';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { useTextScale } from '@/ui/text/useTextScale';
import { useLowWindow } from '@/ui/views/useLowWindow';
import { OnboardingIllustration } from './OnboardingIllustration';
import { PopIn } from './PopIn';

const SMALL_WINDOW = 740;
const SMALL = 0.64;
/** With large letters, words need all of a window that is lower than this for letters of the usual size. */
const LEAST_WINDOW = 520;
/** Titles and lines grow no further. */
const MOST_TEXT_SCALE = 1.4;

/** A picture that gives way to what is said: smaller in a small window, and none on a phone that lies on its side. */
export function StepPicture(props: {
  art: Picture;
  /** Its scale where words need the room; without one, it isn't there then. */
  least?: number;
}) {
  const { art, least = 0 } = props;
  const { height } = useWindowDimensions();
  const still = usePrefersReducedMotion();
  const isTight = height / Math.min(useTextScale(), MOST_TEXT_SCALE) < LEAST_WINDOW;
  const usual = height < SMALL_WINDOW ? SMALL : 1;
  const scale = isTight ? least : usual;
  if (useLowWindow() || scale === 0) return null;
  return (
    <PopIn still={still}>
      <OnboardingIllustration source={art.source} width={art.width * scale} height={art.height * scale} />
    </PopIn>
  );
}
