import { useSyncExternalStore } from 'react';
import type { ShownLetter } from '@/moods/mail/overlay/ShownLetter';
import { useSettings } from '@/ui/locale/SettingsContext';
import { lastOpening } from '../calendar/recapCalendar';
import { makeRecapCopy } from '../copy/recapCopy';
import { useRecapAvailability } from '../host/recapAvailability';
import { roomPhotoAddress, useRecapRooms } from '../sources/recapRooms';
import { useInstallTime } from '../sources/useInstallTime';
import { recapLetters } from './recapLetters';

const NO_LETTERS: readonly ShownLetter[] = [];
const OFTEN_ENOUGH_MS = 60_000;

/** The letters that lead to looks back; `read` names those that were read. */
export function useRecapLetters(read: readonly string[]): readonly ShownLetter[] {
  const { i18n } = useSettings();
  const { live, ...sources } = useRecapAvailability();
  const { live: liveRoom } = useRecapRooms();
  const installedAt = useInstallTime();
  const opening = useSyncExternalStore(everyMinute, readOpening, readOpening);
  if (!live || installedAt === undefined) return NO_LETTERS;
  return recapLetters({
    ...sources,
    now: new Date(opening),
    installedAt,
    read,
    fallbackImage: liveRoom && roomPhotoAddress(liveRoom.file),
    copy: makeRecapCopy(i18n),
  });
}

const readOpening = () => lastOpening(new Date()).getTime();

function everyMinute(onChange: () => void): () => void {
  const timer = setInterval(onChange, OFTEN_ENOUGH_MS);
  return () => clearInterval(timer);
}
