import { referralTravels } from '@/account/referral/heldReferral';
import { accountStartTravels } from '@/account/start/accountStart';
import { careTravels } from '@/care/record/careTravels';
import { mailTravels } from '@/moods/mail/mailTravels';
import { ROOM_TRAVELS } from '@/room/state/roomTravels';
import { STREAK_TRAVELS } from '@/streaks/state/streakTravels';
import { STICKERS_TRAVEL } from '@/stickers/store/stickersTravel';
import { thanksStyleTravels } from '@/thanks/store/thanksTravels';
import { KEPT_AS_THEY_CAME } from './keptAsTheyCame';
import type { DeviceStateRule } from './travellingRecord';

/** The records that travel whole between the devices of a user: one line a record. The names never change. */
export const DEVICE_STATE_RULES = {
  accountStart: accountStartTravels,
  nolloCare: careTravels,
  nolloMail: mailTravels,
  referral: referralTravels,
  ...ROOM_TRAVELS,
  ...STREAK_TRAVELS,
  ...STICKERS_TRAVEL,
  thanksJarStyle: thanksStyleTravels,
  ...KEPT_AS_THEY_CAME,
} satisfies Record<string, DeviceStateRule>;

export type DeviceStateKey = keyof typeof DEVICE_STATE_RULES;
