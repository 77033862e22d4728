import type { Texts } from './Texts';

/** English is built in and fills every gap; of the others only the chosen language is loaded. */
export const textLoaders = {
  de: async () => (await import('./de')).de,
  es: async () => (await import('./es')).es,
  fr: async () => (await import('./fr')).fr,
  id: async () => (await import('./id')).id,
  it: async () => (await import('./it')).it,
  pt: async () => (await import('./pt')).pt,
  tr: async () => (await import('./tr')).tr,
  ru: async () => (await import('./ru')).ru,
  th: async () => (await import('./th')).th,
  ko: async () => (await import('./ko')).ko,
  zh: async () => (await import('./zh')).zh,
  'zh-Hant': async () => (await import('./zh-Hant')).zhHant,
  ja: async () => (await import('./ja')).ja,
  ar: async () => (await import('./ar')).ar,
} satisfies Record<string, () => Promise<Texts>>;
