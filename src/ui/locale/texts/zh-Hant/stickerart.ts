import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': '一張新貼紙',
  'stickerResult.claim': '領取',
  'stickerResult.drawNextBatch': '再抽 %{size} 張（還剩 %{remaining}）',
  'stickerResult.seasonPack.redraw': '再抽一次',
  'stickerResult.seasonPack.redrawHint': '這 %{count} 張你還是可以留著。',
  'stickerResult.seasonPack.takeFirst': '留下先抽的 %{count} 張',
  'stickerResult.seasonPack.takeNew': '留下新抽的 %{count} 張',
  'stickerResult.seasonPack.otherGoes': '其他的回到貼紙包裡。',
  'commonsCelebration.title': '普通貼紙集齊了！',
  'commonsCelebration.description': '從現在起，只剩稀有、史詩和傳說等你去找。',
  'commonsCelebration.cta': '知道了',
  'stickerEditor.background': '背景',
  'stickerEditor.original': '照片',
  'stickerEditor.removeBackground': '去背',
  'stickerEditor.removing': '正在去背…',
  'stickerEditor.bgRemovalSubtitle': '只留下東西本身',
  'stickerEditor.bgRemovalUnsupported': '這支手機不能去背。',
};
