import type { shell as english } from '../en/shell';
import type { Translation } from '../Texts';

export const shell: Translation<typeof english> = {
  'inAppUpdate.updateRequired': 'Ada versi baru',
  'inAppUpdate.updateMessage': 'Hanya semenit. Catatanmu tetap di tempatnya.',
  'inAppUpdate.updateNow': 'Perbarui',
  'inAppUpdate.later': 'Nanti saja',
  'inAppUpdate.continueAnyway': 'Lanjut tanpa pembaruan',
  'tabs.room': 'Kamar',
  'tabs.journals': 'Jurnal',
  'tabs.folders': 'Folder',
  'tabs.thanks': 'Syukur',
  'tabs.write': 'Tulis catatan',
  'tabs.stickers': 'Stiker',
  'tabs.aboutMe': 'Tentang Aku',
  'tabs.settings': 'Pengaturan',
  'openElsewhere.title': 'Terbuka di tab lain',
  'openElsewhere.body': 'Jurnalmu hanya bisa terbuka di satu tab. Yang kamu tulis di sana tetap tersimpan.',
  'openElsewhere.action': 'Buka di sini',
  'launchFailed.title': 'Jurnalmu tidak terbuka',
  'launchFailed.body': 'Tulisanmu masih ada. Kalau penyimpanan penuh, kosongkan sedikit, lalu coba lagi.',
  'launchFailed.action': 'Coba lagi',
  'drawer.open': 'Menu',
  'drawer.close': 'Tutup menu',
  'drawer.share': 'Bagikan Nollo',
};
