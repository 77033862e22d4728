import { installReferrerValue, normalizeCode } from '@/account/referral/codes/inviteCodes';
import { PLAY_STORE_URL, VILLAGE_PAGE } from '@/app/runtime/build/makerAddresses';
import { codeFromVillageLink, normalizeVillageCode } from './villageCodes';

/** Under it the store hands the code over to the app that was installed. */
const REFERRER_KEY = 'nollo_village';
const TOKEN = /(?<![A-Za-z\d-])[A-Za-z\d]{4}-[A-Za-z\d]{4}(?![A-Za-z\d-])/g;

/** Leads to the page that invites. Builds that know no such page lead to the store, which carries the code along. */
export function buildVillageInviteUrl(code: string, referralCode: string | null): string {
  if (!VILLAGE_PAGE)
    return `${PLAY_STORE_URL}&referrer=${encodeURIComponent(`${REFERRER_KEY}=${code}&utm_source=village`)}`;
  const referral = normalizeCode(referralCode);
  return `${VILLAGE_PAGE}?c=${encodeURIComponent(code)}${referral ? `&r=${referral}` : ''}`;
}

export const parseVillageInstallReferrer = (referrer: unknown): string | null =>
  normalizeVillageCode(installReferrerValue(referrer, REFERRER_KEY));

/** The first code in what was typed or pasted, be it a code, a link or a whole message. */
export function findVillageCode(text: string): string | null {
  const whole = normalizeVillageCode(text) ?? codeFromVillageLink(text);
  if (whole) return whole;
  // In links to the store it stands behind an encoded "=".
  for (const [token] of text.replaceAll(/%3D/gi, '=').matchAll(TOKEN)) {
    const code = normalizeVillageCode(token);
    if (code) return code;
  }
  return null;
}
