import type { account as english } from '../en/account';
import type { Translation } from '../Texts';

export const account: Translation<typeof english> = {
  'accountDeletion.link': '删除账号',
  'accountDeletion.confirmTitle': '要删除你的账号吗？',
  'accountDeletion.confirmBody1': '你的备份，以及为其他设备保存的内容，也会一起删除。',
  'accountDeletion.confirmBody2': '这台设备上的日记会留在这里。',
  'accountDeletion.confirmBody3': '你会马上退出登录。',
  'accountDeletion.confirmBody4': '改变主意了？几天内重新登录，账号就会留下。',
  'accountDeletion.confirm': '删除账号',
  'accountDeletion.error': '账号没能删除。再试一次。',
  'accountDeletion.doneToast': '将在%{date}之后删除',

  'computerSignIn.title': '登录电脑',
  'computerSignIn.hint': '把相机对准电脑上的二维码。',
  'computerSignIn.permission': 'Nollo 需要相机才能读取二维码。',
  'computerSignIn.permissionCta': '允许使用相机',
  'computerSignIn.confirmTitle': '在这台电脑上登录吗？',
  'computerSignIn.warning': '只有电脑就在你面前时才继续。',
  'computerSignIn.checking': '稍等一下…',
  'computerSignIn.allow': '登录',
  'computerSignIn.cancel': '取消',
  'computerSignIn.aBrowser': '某个浏览器',
  'computerSignIn.browserOn': '%{os} 上的 %{browser}',
  'computerSignIn.signedIn': '电脑已登录',
  'computerSignIn.expired': '二维码已经过期。在电脑上换一个新的。',
  'computerSignIn.used': '这个二维码已经不能用了。在电脑上换一个新的。',
  'computerSignIn.notOurs': '这个二维码是别的用途。请扫描登录页面上的那一个。',
  'computerSignIn.signedOut': '先在这部手机上登录。',
  'computerSignIn.unreachable': '没有网络。联网后再试。',
  'computerSignIn.scanAgain': '重新扫描',
};
