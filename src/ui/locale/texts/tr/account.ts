import type { account as english } from '../en/account';
import type { Translation } from '../Texts';

export const account: Translation<typeof english> = {
  'accountDeletion.link': 'Hesabı sil',
  'accountDeletion.confirmTitle': 'Hesabın silinsin mi?',
  'accountDeletion.confirmBody1': 'Yedeğin ve diğer cihazların için saklananlar da onunla silinir.',
  'accountDeletion.confirmBody2': 'Bu cihazdaki yazılar burada kalır.',
  'accountDeletion.confirmBody3': 'Oturumun hemen kapanır.',
  'accountDeletion.confirmBody4': 'Fikrin mi değişti? Önümüzdeki günlerde yeniden giriş yap, hesabın kalır.',
  'accountDeletion.confirm': 'Hesabı sil',
  'accountDeletion.error': 'Hesap silinemedi. Yeniden dene.',
  'accountDeletion.doneToast': '%{date} sonrasında silinecek',

  'computerSignIn.title': 'Bilgisayarda oturum aç',
  'computerSignIn.hint': 'Kamerayı bilgisayardaki koda tut.',
  'computerSignIn.permission': 'Nollo’nun kodu okumak için kameraya ihtiyacı var.',
  'computerSignIn.permissionCta': 'Kameraya izin ver',
  'computerSignIn.confirmTitle': 'Bu bilgisayarda oturum açılsın mı?',
  'computerSignIn.warning': 'Yalnızca bilgisayar karşındaysa devam et.',
  'computerSignIn.checking': 'Bir saniye…',
  'computerSignIn.allow': 'Oturum aç',
  'computerSignIn.cancel': 'Vazgeç',
  'computerSignIn.aBrowser': 'Bir tarayıcı',
  'computerSignIn.browserOn': '%{browser}, %{os}',
  'computerSignIn.signedIn': 'Bilgisayarda oturum açıldı',
  'computerSignIn.expired': 'Bu kod çok eski. Bilgisayardan yenisini al.',
  'computerSignIn.used': 'Bu kod artık geçmiyor. Bilgisayardan yenisini al.',
  'computerSignIn.notOurs': 'Bu kod başka bir şey için. Giriş sayfasındakini tara.',
  'computerSignIn.signedOut': 'Önce bu telefonda oturum aç.',
  'computerSignIn.unreachable': 'Bağlantı yok. Çevrimiçi olunca yeniden dene.',
  'computerSignIn.scanAgain': 'Yeniden tara',
};
