import { careDeviceStore } from '@/care/record/careDeviceStore';
import { careStore } from '@/care/record/careStore';
import type { I18n } from '@/ui/locale/i18n';
import { careGiftTray, careGiftWaiting, careTapLine } from './giftRules';
import { careGiftFinds } from './useCareGiftFinds';

/** Whether there is a treasure that the cat hasn't been shown. */
export function hasNewTreasure(): boolean {
  const { loaded, value } = careStore.snapshot();
  return loaded && careGiftWaiting(careGiftFinds(), value);
}

/** The cat has noticed a new treasure: it says so once on each device. */
export function takeTreasureLine({ t }: Pick<I18n, 't'>): string | null {
  if (!hasNewTreasure()) return null;
  const device = careDeviceStore.snapshot();
  if (!device.loaded) {
    void careDeviceStore.load();
    return null;
  }
  const tray = careGiftTray(careGiftFinds(), careStore.snapshot().value);
  const { say, said } = careTapLine(tray, device.value.tapLineSaid);
  if (!say) return null;
  careDeviceStore.update((kept) => ({ ...kept, tapLineSaid: said })).catch(() => undefined);
  return t('nolloCare.entry.newTreasure');
}
