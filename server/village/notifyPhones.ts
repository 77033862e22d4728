import { asLanguage } from '../../src/ui/locale/language/languages.ts';
import { isolateName } from '../../src/village/rules/nameWithin.ts';
import { VISIT_WINDOW_MS } from '../../src/village/rules/visitWindow.ts';
import { MAX_PHONES } from '../pushes/createPushes.ts';
import { recordAct } from './friendships.ts';
import texts from './newsTexts.json' with { type: 'json' };
import { findVillager, type VillageCall } from './villager.ts';

type NotifyCall = Pick<VillageCall, 'sql' | 'pushes'>;
type News = keyof (typeof texts)['en'];

/** Notifies a friend's phones of what the caller has sent. */
export const notifyFriend = (call: VillageCall, friend: string, type: News, id: string): Promise<void> =>
  notifyPhones(call, friend, { type, id }, call.me.name ?? '');

/** Notifies a house's owner of the first heart each day, without saying who it is from. */
export async function notifyOfHeart({ sql, pushes }: NotifyCall, villager: string): Promise<void> {
  const owner = await findVillager(sql, 'id', villager);
  if (!pushes || !owner?.heartNews || owner.privacy === 'only_me') return;
  if (await recordAct({ sql, me: owner }, villager, 'heart_news'))
    await notifyPhones({ sql, pushes }, villager, { type: 'village_likes' });
}

async function notifyPhones(
  { sql, pushes }: NotifyCall,
  villager: string,
  data: { type: News; id?: string },
  name = '',
) {
  const phones = await sql`SELECT token, lang FROM village_phone
    WHERE villager = ${villager} ORDER BY at DESC LIMIT ${MAX_PHONES}`;
  for (const { token, lang } of phones) {
    const language = asLanguage(String(lang)) ?? 'en';
    const { title, body } = texts[language][data.type];
    const words = { title: title.replace('%{name}', () => isolateName(name, language === 'ar')), body };
    // After this time, the cat that brings the feeling has gone home.
    const expiresInMs = data.type === 'village_feeling' ? VISIT_WINDOW_MS : undefined;
    pushes?.send(String(token), { data, notification: words, ttlMs: expiresInMs });
  }
}
