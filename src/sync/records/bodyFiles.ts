import {
  getNoteAudioRefs,
  getNoteImageRefs,
  IMG_TAG_REGEX,
  VOICE_NOTE_TAG_REGEX,
} from '@/data/body/noteMedia';
import { fileNameOf } from '@/data/media/fileNameOf';

type Body = string | null | undefined;

const MEDIA_TAGS = [IMG_TAG_REGEX, VOICE_NOTE_TAG_REGEX, /<audio\b[^>]*>/gi];
const DATA_URI = /(\sdata-uri=")([^"]*)/i;
const SRC = /(\ssrc=")([^"]*)/i;

/** An entry's text names its files by path; it travels and is compared with their bare names. */
export const neutralizeNoteBody = <Text extends Body>(body: Text): Text | string =>
  withMediaTags(body, (tag) =>
    tag
      .replace(DATA_URI, (_, start: string, uri: string) => start + fileNameOf(uri))
      .replace(
        SRC,
        (_, start: string, uri: string) => start + (/^file:\/\//i.test(uri) ? fileNameOf(uri) : uri),
      ),
  );

/** `paths` says where this device already keeps a file; all others belong into the folder. */
export function localizeNoteBody<Text extends Body>(
  body: Text,
  documentDirectory: string,
  paths: ReadonlyMap<string, string> = new Map(),
): Text | string {
  const localize = (_: string, start: string, name: string) =>
    start + (name === '' || /[/:]/.test(name) ? name : (paths.get(name) ?? documentDirectory + name));
  return withMediaTags(body, (tag) => tag.replace(DATA_URI, localize).replace(SRC, localize));
}

/** The paths of a stored text's files, by file name. */
export const localMediaPaths = (body: Body): Map<string, string> =>
  new Map(
    [...getNoteImageRefs(body), ...getNoteAudioRefs(body)]
      .map(({ rawDataUri }) => rawDataUri)
      .filter((uri) => uri.includes('/'))
      .map((uri) => [fileNameOf(uri), uri]),
  );

const withMediaTags = <Text extends Body>(body: Text, change: (tag: string) => string): Text | string =>
  body ? MEDIA_TAGS.reduce<string>((text, tags) => text.replace(tags, change), body) : body;
