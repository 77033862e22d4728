import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': 'สติกเกอร์ใหม่',
  'stickerResult.claim': 'รับ',
  'stickerResult.drawNextBatch': 'สุ่มอีก %{size} ชิ้น (เหลือ %{remaining})',
  'stickerResult.seasonPack.redraw': 'สุ่มอีกครั้ง',
  'stickerResult.seasonPack.redrawHint': '%{count} ชิ้นนี้ยังเก็บไว้ได้',
  'stickerResult.seasonPack.takeFirst': 'เก็บ %{count} ชิ้นแรก',
  'stickerResult.seasonPack.takeNew': 'เก็บ %{count} ชิ้นใหม่',
  'stickerResult.seasonPack.otherGoes': 'ที่เหลือจะกลับเข้าแพ็ก',
  'commonsCelebration.title': 'สติกเกอร์ธรรมดาครบแล้ว!',
  'commonsCelebration.description': 'จากนี้เหลือแต่หายาก หายากมาก และระดับตำนานให้ตามหา',
  'commonsCelebration.cta': 'เข้าใจแล้ว',
  'stickerEditor.background': 'พื้นหลัง',
  'stickerEditor.original': 'รูปถ่าย',
  'stickerEditor.removeBackground': 'ไดคัต',
  'stickerEditor.removing': 'กำลังไดคัต…',
  'stickerEditor.bgRemovalSubtitle': 'เหลือแค่ตัวของเท่านั้น',
  'stickerEditor.bgRemovalUnsupported': 'โทรศัพท์เครื่องนี้ไดคัตรูปไม่ได้',
};
