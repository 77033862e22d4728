export type MailboxBubble = 'coin' | 'gift' | 'stickerBox' | 'parcel' | 'letter';

/** What waits at the mailbox; the first one shows. A claim keeps its coin until all coins have flown. */
const BUBBLES = [
  ['claiming', 'coin'],
  ['gift', 'gift'],
  ['stickerBox', 'stickerBox'],
  ['parcel', 'parcel'],
  ['checkIn', 'coin'],
  ['letter', 'letter'],
] as const satisfies readonly (readonly [string, MailboxBubble])[];

export type MailboxFlags = Partial<Record<(typeof BUBBLES)[number][0], boolean>>;

export const mailboxBubbleFor = (flags: MailboxFlags): MailboxBubble | null =>
  BUBBLES.find(([flag]) => flags[flag])?.[1] ?? null;
