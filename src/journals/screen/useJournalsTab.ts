import { useEffect, useEffectEvent, useState } from 'react';
import type { JournalsTab } from './journalsTabs';

type JournalsNavigation = {
  addListener: (event: 'focus', listener: () => void) => () => void;
  isFocused: () => boolean;
  setParams: (params: { openCalendar: boolean }) => void;
};

/** The chosen tab of the journals screen, which other parts of the app may ask to show the calendar. */
export function useJournalsTab(
  navigation: JournalsNavigation,
  openCalendar: boolean | undefined,
  onCalendarShown: (reason: 'back' | 'streak') => void,
  libraryOffered = false,
): [JournalsTab, (tab: JournalsTab) => void] {
  const [chosen, setChosen] = useState<JournalsTab>('notes');
  const asked = openCalendar === true ? 'calendar' : chosen;
  const current = asked === 'library' && !libraryOffered ? 'notes' : asked;
  if (chosen !== current) setChosen(current);

  const onFocus = useEffectEvent(() => {
    if (openCalendar !== true && current === 'calendar') onCalendarShown('back');
  });
  useEffect(() => {
    if (navigation.isFocused()) onFocus();
    return navigation.addListener('focus', () => onFocus());
  }, [navigation]);

  const onAsked = useEffectEvent(() => {
    onCalendarShown('streak');
    navigation.setParams({ openCalendar: false });
  });
  useEffect(() => {
    if (openCalendar === true) onAsked();
  }, [openCalendar]);

  return [current, setChosen];
}
