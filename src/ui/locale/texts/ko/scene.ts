import type { scene as english } from '../en/scene';
import type { Translation } from '../Texts';

export const scene: Translation<typeof english> = {
  'room.lightSwitch': '조명',
  'room.menu.open': '메뉴',
  'room.menu.decorate': '꾸미기',
  'room.menu.close': '닫기',
  'room.edit.flip': '뒤집기',
  'room.edit.clothes': '놀로의 옷',
  'room.edit.putAway': '치우기',
  'room.edit.revertAsk': '방을 원래대로 돌릴까요?',
  'room.edit.revertAskOutfit': '옷을 원래대로 돌릴까요?',
  'room.edit.revertAskBody': '꾸미기 전 모습으로 돌아가요.',
  'room.edit.roofs': '지붕',
  'room.storage.new': '보관함에 새로 온 것',
  'room.storage.more': '더 보기',
  'room.storage.less': '접기',
  'room.sell.sold': '“%{name}” 팔았어요',
  'room.sell.nothing': '여기엔 팔 게 없어요',
  'room.sell.refused': '돌려줄 수 없어요: %{name}',
  'room.homes.intro': '방마다 마음대로 꾸며 보세요. 놀로도 함께 이사해요.',
  'room.homes.menu': '이름 변경 또는 삭제',
};
