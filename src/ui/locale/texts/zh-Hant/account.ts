import type { account as english } from '../en/account';
import type { Translation } from '../Texts';

export const account: Translation<typeof english> = {
  'accountDeletion.link': '刪除帳號',
  'accountDeletion.confirmTitle': '要刪除你的帳號嗎？',
  'accountDeletion.confirmBody1': '你的備份，以及為其他裝置保存的內容，也會一起刪除。',
  'accountDeletion.confirmBody2': '這台裝置上的日記會留在這裡。',
  'accountDeletion.confirmBody3': '你會馬上登出。',
  'accountDeletion.confirmBody4': '改變心意了嗎？幾天內重新登入，帳號就會留下。',
  'accountDeletion.confirm': '刪除帳號',
  'accountDeletion.error': '帳號沒能刪除。再試一次。',
  'accountDeletion.doneToast': '將在%{date}之後刪除',

  'computerSignIn.title': '登入電腦',
  'computerSignIn.hint': '把相機對準電腦上的 QR Code。',
  'computerSignIn.permission': 'Nollo 需要相機才能讀取 QR Code。',
  'computerSignIn.permissionCta': '允許使用相機',
  'computerSignIn.confirmTitle': '在這台電腦上登入嗎？',
  'computerSignIn.warning': '只有電腦就在你面前時才繼續。',
  'computerSignIn.checking': '請稍等一下…',
  'computerSignIn.allow': '登入',
  'computerSignIn.cancel': '取消',
  'computerSignIn.aBrowser': '某個瀏覽器',
  'computerSignIn.browserOn': '%{os} 上的 %{browser}',
  'computerSignIn.signedIn': '電腦已登入',
  'computerSignIn.expired': '這個 QR Code 已經過期。請在電腦上換一個新的。',
  'computerSignIn.used': '這個 QR Code 已經不能用了。請在電腦上換一個新的。',
  'computerSignIn.notOurs': '這個 QR Code 是別的用途。請掃描登入頁面上的那一個。',
  'computerSignIn.signedOut': '先在這支手機上登入。',
  'computerSignIn.unreachable': '沒有網路。連線後再試。',
  'computerSignIn.scanAgain': '重新掃描',
};
