import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': '新しいシール',
  'stickerResult.claim': '受け取る',
  'stickerResult.drawNextBatch': 'あと%{size}枚引く（残り%{remaining}）',
  'stickerResult.seasonPack.redraw': 'もう一度引く',
  'stickerResult.seasonPack.redrawHint': 'この%{count}枚は、まだ手元に残せます。',
  'stickerResult.seasonPack.takeFirst': '先の%{count}枚を残す',
  'stickerResult.seasonPack.takeNew': '新しい%{count}枚を残す',
  'stickerResult.seasonPack.otherGoes': 'ほかのシールはパックに戻ります。',
  'commonsCelebration.title': 'ノーマルが全部そろいました！',
  'commonsCelebration.description': 'これからはレア、エピック、レジェンドだけです。',
  'commonsCelebration.cta': 'わかりました',
  'stickerEditor.background': '背景',
  'stickerEditor.original': '写真',
  'stickerEditor.removeBackground': '切り抜く',
  'stickerEditor.removing': '切り抜いています…',
  'stickerEditor.bgRemovalSubtitle': '物だけが残ります',
  'stickerEditor.bgRemovalUnsupported': 'このスマホでは写真を切り抜けません。',
};
