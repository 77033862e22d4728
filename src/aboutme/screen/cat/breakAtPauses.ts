/** Each pause of the cat ends a line. Some languages put no space behind their marks. */
export const breakAtPauses = (line: string): string =>
  line.replaceAll(/([.?!,])[ \t]+(?=\S)/g, '$1\n').replaceAll(/([。？！，、؟،])[ \t]*(?=\S)/g, '$1\n');
