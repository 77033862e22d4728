import type { account as english } from '../en/account';
import type { Translation } from '../Texts';

export const account: Translation<typeof english> = {
  'accountDeletion.link': '계정 삭제',
  'accountDeletion.confirmTitle': '계정을 삭제할까요?',
  'accountDeletion.confirmBody1': '백업과 다른 기기를 위해 보관된 내용도 함께 삭제돼요.',
  'accountDeletion.confirmBody2': '이 기기의 일기는 그대로 남아요.',
  'accountDeletion.confirmBody3': '바로 로그아웃돼요.',
  'accountDeletion.confirmBody4': '마음이 바뀌었나요? 며칠 안에 다시 로그인하면 계정이 남아요.',
  'accountDeletion.confirm': '계정 삭제',
  'accountDeletion.error': '계정을 삭제하지 못했어요. 다시 시도해 주세요.',
  'accountDeletion.doneToast': '%{date} 이후 삭제돼요',

  'computerSignIn.title': '컴퓨터에서 로그인',
  'computerSignIn.hint': '카메라로 컴퓨터의 QR 코드를 비춰 주세요.',
  'computerSignIn.permission': '코드를 읽으려면 카메라가 필요해요.',
  'computerSignIn.permissionCta': '카메라 허용',
  'computerSignIn.confirmTitle': '이 컴퓨터에서 로그인할까요?',
  'computerSignIn.warning': '컴퓨터가 바로 앞에 있을 때만 계속하세요.',
  'computerSignIn.checking': '잠깐만요…',
  'computerSignIn.allow': '로그인',
  'computerSignIn.cancel': '취소',
  'computerSignIn.aBrowser': '브라우저',
  'computerSignIn.browserOn': '%{os}의 %{browser}',
  'computerSignIn.signedIn': '컴퓨터에서 로그인했어요',
  'computerSignIn.expired': '코드가 오래됐어요. 컴퓨터에서 새 코드를 받으세요.',
  'computerSignIn.used': '더는 쓸 수 없는 코드예요. 컴퓨터에서 새 코드를 받으세요.',
  'computerSignIn.notOurs': '다른 용도의 코드예요. 로그인 페이지의 코드를 스캔하세요.',
  'computerSignIn.signedOut': '먼저 이 휴대폰에서 로그인하세요.',
  'computerSignIn.unreachable': '연결이 없어요. 온라인일 때 다시 시도해 주세요.',
  'computerSignIn.scanAgain': '다시 스캔',
};
