import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': '一张新贴纸',
  'stickerResult.claim': '领取',
  'stickerResult.drawNextBatch': '再抽 %{size} 张（还剩 %{remaining}）',
  'stickerResult.seasonPack.redraw': '再抽一次',
  'stickerResult.seasonPack.redrawHint': '这 %{count} 张你还可以留着。',
  'stickerResult.seasonPack.takeFirst': '留下先抽的 %{count} 张',
  'stickerResult.seasonPack.takeNew': '留下新抽的 %{count} 张',
  'stickerResult.seasonPack.otherGoes': '其他的回到贴纸包里。',
  'commonsCelebration.title': '普通贴纸集齐了！',
  'commonsCelebration.description': '从现在起，只剩稀有、史诗和传说等你去找。',
  'commonsCelebration.cta': '知道了',
  'stickerEditor.background': '背景',
  'stickerEditor.original': '照片',
  'stickerEditor.removeBackground': '抠图',
  'stickerEditor.removing': '正在抠图…',
  'stickerEditor.bgRemovalSubtitle': '只留下东西本身',
  'stickerEditor.bgRemovalUnsupported': '这部手机不能抠图。',
};
