import type { shell as english } from '../en/shell';
import type { Translation } from '../Texts';

export const shell: Translation<typeof english> = {
  'inAppUpdate.updateRequired': '새 버전이 나왔어요',
  'inAppUpdate.updateMessage': '1분이면 돼요. 일기는 그대로 있어요.',
  'inAppUpdate.updateNow': '업데이트',
  'inAppUpdate.later': '나중에',
  'inAppUpdate.continueAnyway': '그냥 계속하기',
  'tabs.room': '방',
  'tabs.journals': '일기장',
  'tabs.folders': '폴더',
  'tabs.thanks': '감사',
  'tabs.write': '일기 쓰기',
  'tabs.stickers': '스티커',
  'tabs.aboutMe': '나에 대해',
  'tabs.settings': '설정',
  'openElsewhere.title': '다른 탭에서 열려 있어요',
  'openElsewhere.body': '일기장은 한 번에 한 탭에서만 열 수 있어요. 거기서 쓴 글은 그대로 남아요.',
  'openElsewhere.action': '여기서 열기',
  'launchFailed.title': '일기장이 열리지 않았어요',
  'launchFailed.body': '쓴 글은 그대로 있어요. 저장 공간이 가득 찼다면 조금 비우고 다시 시도해 보세요.',
  'launchFailed.action': '다시 시도',
  'drawer.open': '메뉴',
  'drawer.close': '메뉴 닫기',
  'drawer.share': '놀로 공유',
};
