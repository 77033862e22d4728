import type { I18n } from '@/ui/locale/i18n';

/** In the user's language; a pack that this version doesn't know by the name that came with it. */
export function packName({ id, name }: { id: number; name: string }, { t }: I18n): string {
  const names: Readonly<Record<number, string>> = t('stickers.packs');
  return names[id] ?? name;
}
