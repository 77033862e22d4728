import type { kit as english } from '../en/kit';
import type { Translation } from '../Texts';

export const kit: Translation<typeof english> = {
  cancel: '취소',
  confirm: '확인',
  ok: '확인',
  done: '완료',
  close: '닫기',
  error: '잘 안 됐어요',
  loading: '잠깐만요…',
  today: '오늘',
  edit: '수정',
  search: '검색',
  clear: '지우기',
  next: '다음',
  skip: '건너뛰기',
  continue: '계속',
  'languageRestart.title': '놀로를 다시 시작할까요?',
  'languageRestart.description': '이 언어는 반대 방향으로 읽어요. 앱을 다시 시작하면 페이지 방향이 바뀌어요.',
  'languageRestart.confirm': '다시 시작',
  'languageRestart.manualRestart': '앱을 닫았다가 다시 열면 끝나요.',
};
