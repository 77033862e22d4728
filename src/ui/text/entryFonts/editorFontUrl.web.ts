import type { BuiltInFile } from '@/platform/assets';
import { BUILT_IN_EDITOR_FONTS } from './builtInEditorFonts';

export const SERVER_HAS_EDITOR_FONTS = true;

const SERVED_FONT_FILES: Readonly<Record<string, BuiltInFile>> = {
  ...BUILT_IN_EDITOR_FONTS,
  'ZenMaruGothic-v1.woff2': require('../../../../assets/fonts/served/ZenMaruGothic-v1.woff2'),
  'ZCOOLKuaiLe-v1.woff2': require('../../../../assets/fonts/served/ZCOOLKuaiLe-v1.woff2'),
};

export function editorFontUrl(name: string): string {
  const file = SERVED_FONT_FILES[name];
  return typeof file === 'object' ? file.uri : String(file ?? name);
}
