import type { account as english } from '../en/account';
import type { Translation } from '../Texts';

export const account: Translation<typeof english> = {
  'accountDeletion.link': 'حذف الحساب',
  'accountDeletion.confirmTitle': 'حذف حسابك؟',
  'accountDeletion.confirmBody1': 'تُحذف معه نسختك الاحتياطية وما حُفظ لأجهزتك الأخرى.',
  'accountDeletion.confirmBody2': 'تبقى تدوينات هذا الجهاز هنا.',
  'accountDeletion.confirmBody3': 'يتم تسجيل الخروج فورًا.',
  'accountDeletion.confirmBody4': 'تغيّر رأيك؟ بتسجيل الدخول مجددًا خلال الأيام القادمة يبقى الحساب.',
  'accountDeletion.confirm': 'حذف الحساب',
  'accountDeletion.error': 'تعذّر حذف الحساب. يُرجى إعادة المحاولة.',
  'accountDeletion.doneToast': 'سيُحذف بعد %{date}',

  'computerSignIn.title': 'تسجيل الدخول على حاسوب',
  'computerSignIn.hint': 'توجيه الكاميرا نحو الرمز على الحاسوب.',
  'computerSignIn.permission': 'يحتاج نولو إلى الكاميرا لقراءة الرمز.',
  'computerSignIn.permissionCta': 'السماح بالكاميرا',
  'computerSignIn.confirmTitle': 'تسجيل الدخول على هذا الحاسوب؟',
  'computerSignIn.warning': 'المتابعة فقط إن كان الحاسوب أمامك.',
  'computerSignIn.checking': 'لحظة…',
  'computerSignIn.allow': 'تسجيل الدخول',
  'computerSignIn.cancel': 'إلغاء',
  'computerSignIn.aBrowser': 'متصفح',
  'computerSignIn.browserOn': '%{browser} على %{os}',
  'computerSignIn.signedIn': 'تم تسجيل الدخول على الحاسوب',
  'computerSignIn.expired': 'هذا الرمز قديم. يمكن طلب رمز جديد على الحاسوب.',
  'computerSignIn.used': 'لم يعد هذا الرمز صالحًا. يمكن طلب رمز جديد على الحاسوب.',
  'computerSignIn.notOurs': 'هذا الرمز لشيء آخر. المطلوب مسح رمز صفحة الدخول.',
  'computerSignIn.signedOut': 'يلزم تسجيل الدخول على هذا الهاتف أولًا.',
  'computerSignIn.unreachable': 'لا يوجد اتصال. يُرجى إعادة المحاولة عند توفره.',
  'computerSignIn.scanAgain': 'المسح مجددًا',
};
