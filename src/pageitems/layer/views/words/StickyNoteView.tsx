import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type ChecklistRow,
  fittingRows,
  PAPER_WRITING,
  resolveStickyNoteColor,
  resolveStickyNotePaper,
  STICKY_NOTE_COLORS,
  STICKY_NOTE_FOOT,
  STICKY_NOTE_SIZE,
  STICKY_NOTE_TYPE as TYPE,
  STICKY_NOTE_TITLE_GAP,
  type StickyNoteContent,
  stickyNoteLines,
} from '@/data/items/words/stickyNote';
import { rtlLineHeight } from '@/ui/locale/direction';
import { CustomFontText } from '@/ui/text/CustomFontText';
import { StickyNoteCheckbox } from './StickyNoteCheckbox';
import { StickyNotePaperArt } from './StickyNotePaperArt';

type Colors = { text: string; ink: string };

export function StickyNoteView({ content }: { content: StickyNoteContent }) {
  const { checklist, color, paper } = content;
  const colors = STICKY_NOTE_COLORS[resolveStickyNoteColor(color)];
  const title = content.title.trim();
  const body = checklist ? '' : content.text.trimEnd();
  const rows = (checklist ?? []).filter((row) => row.text.trim() !== '');
  const hasTitle = title !== '';
  const [measuredTitleHeight, setTitleHeight] = useState(titleLine);
  const titleHeight = hasTitle ? measuredTitleHeight : 0;
  const shape = resolveStickyNotePaper(paper);
  return (
    <View style={STICKY_NOTE_SIZE}>
      <StickyNotePaperArt paper={paper} color={color} size={STICKY_NOTE_SIZE.width} />
      <View style={[styles.writing, PAPER_WRITING[shape]]}>
        {hasTitle && (
          <CustomFontText
            fontFam="bold700"
            allowFontScaling={false}
            numberOfLines={2}
            onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}
            style={[styles.title, { color: colors.text }]}
          >
            {title}
          </CustomFontText>
        )}
        {fittingRows(rows, stickyNoteLines(shape, titleHeight, TYPE.rowStep)).map((row, i) =>
          row ? (
            <Row key={i} row={row} colors={colors} isBelowTitle={hasTitle && i === 0} />
          ) : (
            <CustomFontText
              key={i}
              fontFam="medium"
              allowFontScaling={false}
              style={[styles.more, { color: colors.text }]}
            >
              …
            </CustomFontText>
          ),
        )}
        {body !== '' && (
          <CustomFontText
            fontFam="medium"
            allowFontScaling={false}
            numberOfLines={stickyNoteLines(shape, titleHeight, bodyLine)}
            style={[styles.body, hasTitle && styles.belowTitle, { color: colors.text }]}
          >
            {body}
          </CustomFontText>
        )}
      </View>
    </View>
  );
}

const Row = ({ row, colors, isBelowTitle }: { row: ChecklistRow; colors: Colors; isBelowTitle: boolean }) => (
  <View style={[styles.row, isBelowTitle && styles.firstRow]}>
    <View style={styles.checkbox}>
      <StickyNoteCheckbox done={row.done} ink={colors.ink} />
    </View>
    <CustomFontText
      fontFam="medium"
      allowFontScaling={false}
      numberOfLines={1}
      style={[styles.label, { color: colors.text }]}
    >
      {row.text.trim()}
    </CustomFontText>
  </View>
);

const titleLine = rtlLineHeight(TYPE.titleSize, TYPE.titleLine);
const rowLine = rtlLineHeight(TYPE.rowSize, TYPE.rowLine);
const bodyLine = rtlLineHeight(TYPE.rowSize, TYPE.rowLine + 2);

const styles = StyleSheet.create({
  writing: { position: 'absolute', bottom: STICKY_NOTE_FOOT },
  title: { fontSize: TYPE.titleSize, lineHeight: titleLine },
  row: { flexDirection: 'row', alignItems: 'flex-start', height: TYPE.rowStep },
  firstRow: { marginTop: Math.max(4, TYPE.firstRow - titleLine) },
  checkbox: { width: TYPE.labelGap, paddingTop: (rowLine - TYPE.box) / 2 },
  label: { flex: 1, fontSize: TYPE.rowSize, lineHeight: rowLine },
  body: { fontSize: TYPE.rowSize, lineHeight: bodyLine },
  more: { fontSize: TYPE.rowSize, lineHeight: rowLine },
  belowTitle: { marginTop: STICKY_NOTE_TITLE_GAP },
});
