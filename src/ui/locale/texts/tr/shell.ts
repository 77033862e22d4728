import type { shell as english } from '../en/shell';
import type { Translation } from '../Texts';

export const shell: Translation<typeof english> = {
  'inAppUpdate.updateRequired': 'Yeni bir sürüm var',
  'inAppUpdate.updateMessage': 'Bir dakika sürer. Yazıların yerinde kalır.',
  'inAppUpdate.updateNow': 'Güncelle',
  'inAppUpdate.later': 'Şimdi değil',
  'inAppUpdate.continueAnyway': 'Onsuz devam et',
  'tabs.room': 'Oda',
  'tabs.journals': 'Günlük',
  'tabs.folders': 'Klasörler',
  'tabs.thanks': 'Teşekkürler',
  'tabs.write': 'Yazı yaz',
  'tabs.stickers': 'Çıkartmalar',
  'tabs.aboutMe': 'Hakkımda',
  'tabs.settings': 'Ayarlar',
  'openElsewhere.title': 'Başka bir sekmede açık',
  'openElsewhere.body': 'Günlüğün aynı anda tek bir sekmede açık olabilir. Orada yazdıkların duruyor.',
  'openElsewhere.action': 'Burada aç',
  'launchFailed.title': 'Günlüğün açılmadı',
  'launchFailed.body': 'Yazdıkların duruyor. Cihaz doluysa biraz yer aç ve yeniden dene.',
  'launchFailed.action': 'Yeniden dene',
  'drawer.open': 'Menü',
  'drawer.close': 'Menüyü kapat',
  'drawer.share': 'Nollo’yu paylaş',
};
