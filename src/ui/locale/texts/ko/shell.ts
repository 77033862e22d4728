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
};
