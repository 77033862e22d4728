import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': '새 스티커',
  'stickerResult.claim': '받기',
  'stickerResult.drawNextBatch': '%{size}개 더 뽑기 (%{remaining}개 남음)',
  'stickerResult.seasonPack.redraw': '한 번 더 뽑기',
  'stickerResult.seasonPack.redrawHint': '이 %{count}개는 그대로 가져도 돼요.',
  'stickerResult.seasonPack.takeFirst': '처음 뽑은 %{count}개 갖기',
  'stickerResult.seasonPack.takeNew': '새로 뽑은 %{count}개 갖기',
  'stickerResult.seasonPack.otherGoes': '나머지는 팩으로 돌아가요.',
  'commonsCelebration.title': '일반 스티커를 다 모았어요!',
  'commonsCelebration.description': '이제 희귀, 에픽, 전설만 남았어요.',
  'commonsCelebration.cta': '알겠어요',
  'stickerEditor.background': '배경',
  'stickerEditor.original': '사진',
  'stickerEditor.removeBackground': '오려 내기',
  'stickerEditor.removing': '오려 내는 중…',
  'stickerEditor.bgRemovalSubtitle': '물건만 남아요',
  'stickerEditor.bgRemovalUnsupported': '이 휴대폰은 사진을 오려 낼 수 없어요.',
};
