import type { account as english } from '../en/account';
import type { Translation } from '../Texts';

export const account: Translation<typeof english> = {
  'accountDeletion.link': 'Hesabı sil',
  'accountDeletion.confirmTitle': 'Hesabın silinsin mi?',
  'accountDeletion.confirmBody1': 'Yedeğin ve diğer cihazların için saklananlar da onunla silinir.',
  'accountDeletion.confirmBody2': 'Bu cihazdaki yazılar burada kalır.',
  'accountDeletion.confirmBody3': 'Hesabından hemen çıkış yapılır.',
  'accountDeletion.confirmBody4': 'Fikrin mi değişti? Önümüzdeki günlerde yeniden giriş yap, hesabın kalır.',
  'accountDeletion.confirm': 'Hesabı sil',
  'accountDeletion.error': 'Hesap silinemedi. Tekrar dene.',
  'accountDeletion.fetching': 'Önce fotoğrafların buraya geliyor…',
  'accountDeletion.filesLost': {
    one: '%{count} dosya yalnızca hesapta ve onunla birlikte silinir.',
    other: '%{count} dosya yalnızca hesapta ve onunla birlikte silinir.',
  },
  'accountDeletion.doneToast': '%{date} sonrasında silinecek',

  'computerSignIn.title': 'Bilgisayarda giriş yap',
  'computerSignIn.hint': 'Kamerayı bilgisayardaki koda tut.',
  'computerSignIn.permission': 'Nollo’nun kodu okumak için kameraya ihtiyacı var.',
  'computerSignIn.permissionCta': 'Kameraya izin ver',
  'computerSignIn.confirmTitle': 'Bu bilgisayarda giriş yapılsın mı?',
  'computerSignIn.warning': 'Yalnızca bilgisayar karşındaysa devam et.',
  'computerSignIn.checking': 'Bir saniye…',
  'computerSignIn.allow': 'Giriş yap',
  'computerSignIn.cancel': 'Vazgeç',
  'computerSignIn.aBrowser': 'Bir tarayıcı',
  'computerSignIn.browserOn': '%{browser}, %{os}',
  'computerSignIn.signedIn': 'Bilgisayarda giriş yapıldı',
  'computerSignIn.expired': 'Bu kod çok eski. Bilgisayardan yenisini al.',
  'computerSignIn.used': 'Bu kod artık geçmiyor. Bilgisayardan yenisini al.',
  'computerSignIn.notOurs': 'Bu kod başka bir şey için. Giriş sayfasındakini tara.',
  'computerSignIn.signedOut': 'Önce bu telefonda giriş yap.',
  'computerSignIn.unreachable': 'Bağlantı yok. Çevrimiçi olunca tekrar dene.',
  'computerSignIn.scanAgain': 'Tekrar tara',
};
