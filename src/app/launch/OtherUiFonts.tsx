import { useEffect, useState } from 'react';
import { useFonts } from '@/platform/fonts';
import { runAfterInteractions } from '@/ui/motion/runAfterInteractions';
import { UI_FONTS } from '@/ui/text/uiFonts';

/** Fetches the fonts that the first screen can do without. */
export function OtherUiFonts() {
  const [isCalm, setCalm] = useState(false);
  useEffect(() => runAfterInteractions(() => setCalm(true)).cancel, []);
  return isCalm && <AllUiFonts />;
}

function AllUiFonts() {
  useFonts(UI_FONTS);
  return null;
}
