/** What the bubble over the mailbox shows. */
export type MailboxBubble = 'coin' | 'gift' | 'stickerBox' | 'parcel' | 'letter';
