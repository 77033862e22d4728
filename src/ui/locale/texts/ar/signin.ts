import type { signin as english } from '../en/signin';
import type { Translation } from '../Texts';

export const signin: Translation<typeof english> = {
  'account.section': 'الحساب',
  'account.inviteTitle': 'يومياتك على كل أجهزتك',
  'account.inviteBody': 'بعد تسجيل الدخول تنتقل تدويناتك معك.',
  'account.choose': 'اختيار حساب',
  'account.chooseHelper': 'هذه الحسابات للتجربة، ولا توجد إلا على هذا الحاسوب.',
  'account.signedIn': 'تم تسجيل الدخول',
  'account.signOutTitle': 'الخروج من حسابك؟',
  'account.signOutBody': 'تبقى تدويناتك على هذا الجهاز.',
  'account.signOutBodyInBrowser': 'تبقى تدويناتك في هذا المتصفح حتى حذف بيانات هذا الموقع منه.',

  'backupScreen.signInWithGoogle': 'تسجيل الدخول عبر Google',
  'backupScreen.signInFailed': 'تعذّر تسجيل الدخول',
  'backupScreen.pleaseeTryAgain': 'يمكنك المحاولة بعد قليل.',
  'backupScreen.signOut': 'تسجيل الخروج',

  'settingsPage.backupCardTitleConfirm': 'هل ما زال هذا حسابك؟',
  'settingsPage.backupCardCtaConfirm': 'تسجيل الدخول مجددًا',
  'settingsPage.confirmAccountWrongAccount': 'هذا حساب آخر',
  'sync.confirmBody': 'بتسجيل الدخول مرة أخرى تبقى أجهزتك محدّثة.',

  'accountDeletion.keepAccount': 'الاحتفاظ به',
  'accountDeletion.keepFailed': 'تعذّر الاحتفاظ بالحساب. يمكنك المحاولة مجددًا.',
  'accountDeletion.keepOnIPhone': 'يمكنك الاحتفاظ به في التطبيق على iPhone، ثم إعادة تحميل هذه الصفحة.',
  'accountDeletion.goneTitle': 'حُذف حسابك',
  'accountDeletion.goneBody': 'تم تسجيل الخروج. يومياتك باقية على هذا الجهاز.',
  'accountDeletion.pendingTitle': 'الاحتفاظ بحسابك؟',
  'accountDeletion.pendingBody': 'سيُحذف بعد %{date}. ما زال الاحتفاظ به ممكنًا.',
  'accountDeletion.pendingBodyNoDate': 'سيُحذف قريبًا. ما زال الاحتفاظ به ممكنًا.',
};
