import type { GiftSave } from '@/gifts/ledger/giftRules';
import type { EntryFields } from './OpenEntry';

export const giftSaveOf = ({ title, body, pageItems }: EntryFields): GiftSave => ({
  title,
  bodyHtml: body,
  pageItemCount: Object.keys(pageItems).length,
});
