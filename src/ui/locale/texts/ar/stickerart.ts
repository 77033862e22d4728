import type { stickerart as english } from '../en/stickerart';
import type { Translation } from '../Texts';

export const stickerart: Translation<typeof english> = {
  'stickerResult.title': 'ملصق جديد',
  'stickerResult.claim': 'استلام',
  'stickerResult.drawNextBatch': 'سحب %{size} أخرى (بقي %{remaining})',
  'stickerResult.seasonPack.redraw': 'سحب مرة أخرى',
  'stickerResult.seasonPack.redrawHint': {
    zero: 'لا شيء للاحتفاظ به.',
    one: 'ما زال الاحتفاظ بهذا ممكنًا.',
    two: 'ما زال الاحتفاظ بهذين ممكنًا.',
    few: 'ما زال الاحتفاظ بهذه الـ%{count} ممكنًا.',
    many: 'ما زال الاحتفاظ بهذه الـ%{count} ممكنًا.',
    other: 'ما زال الاحتفاظ بهذه الـ%{count} ممكنًا.',
  },
  'stickerResult.seasonPack.takeFirst': {
    zero: 'الاحتفاظ بالأولى',
    one: 'الاحتفاظ بالأول',
    two: 'الاحتفاظ بالأولين',
    few: 'الاحتفاظ بأول %{count}',
    many: 'الاحتفاظ بأول %{count}',
    other: 'الاحتفاظ بأول %{count}',
  },
  'stickerResult.seasonPack.takeNew': {
    zero: 'الاحتفاظ بالجديدة',
    one: 'الاحتفاظ بالجديد',
    two: 'الاحتفاظ بالجديدين',
    few: 'الاحتفاظ بالجديدة (%{count})',
    many: 'الاحتفاظ بالجديدة (%{count})',
    other: 'الاحتفاظ بالجديدة (%{count})',
  },
  'stickerResult.seasonPack.otherGoes': 'البقية تعود إلى الحزمة.',
  'commonsCelebration.title': 'كل الملصقات العادية لك!',
  'commonsCelebration.description': 'من الآن لم يبق إلا النادر والملحمي والأسطوري.',
  'commonsCelebration.cta': 'حسنًا',
  'stickerEditor.background': 'خلفية',
  'stickerEditor.original': 'صورة',
  'stickerEditor.removeBackground': 'قص',
  'stickerEditor.removing': 'جارٍ القص…',
  'stickerEditor.bgRemovalSubtitle': 'يبقى الشيء نفسه فقط',
  'stickerEditor.bgRemovalUnsupported': 'هذا الهاتف لا يستطيع قص الصور.',
};
