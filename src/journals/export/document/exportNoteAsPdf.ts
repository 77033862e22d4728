import { mediaStorage } from '@/data/media/mediaStorage';
import { preparePrintHtml } from '@/data/print/preparePrintHtml';
import { printNamedPdf } from '@/data/print/printNamedPdf';
import { share } from '@/platform/share';
import type { NoteExportInput } from './NoteExportInput';
import { printedNote } from './noteImageHtml';
import { resolveNoteExportAssets } from './resolveNoteExportAssets';

/** Gives the file, named after the entry, and how many photos it holds. */
export async function exportNoteAsPdf(input: NoteExportInput): Promise<{ uri: string; imageCount: number }> {
  const assets = await resolveNoteExportAssets(input);
  const html = preparePrintHtml({ ...printedNote(input, assets), target: 'pdf' });
  return { uri: await printNamedPdf(html, input.title), imageCount: assets.images.length };
}

/** The file is gone afterwards, shared or not. */
export async function shareNotePdf(uri: string): Promise<void> {
  try {
    await share.files([uri], { type: 'application/pdf', appleType: 'com.adobe.pdf' });
  } finally {
    await mediaStorage.discard(uri);
  }
}
