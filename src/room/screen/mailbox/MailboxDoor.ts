import type { ReactNode } from 'react';
import type { MailboxBubble } from '@/room/mailbox/mailboxBubble';
import type { PlainTextKey } from '@/ui/locale/texts/Texts';

/** Something that can wait for the user at the mailbox. */
export type MailboxDoor = {
  /** What the bubble over the mailbox shows. */
  bubble: MailboxBubble;
  /** How a screen reader calls the bubble. */
  label: PlainTextKey;
} & WaitingMail;

/** What the hook of a door answers. */
export type WaitingMail = {
  waits: boolean;
  /** The user may leave it for long, so whatever else waits comes first. */
  isPatient?: boolean;
  /** What the cat says of it. */
  spoken?: string;
  /** Answers a tap on the bubble. */
  open: () => void;
  /** What `open` shows over the room; it stands there from the start. */
  window?: ReactNode;
};
