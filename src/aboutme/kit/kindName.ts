import type { I18n } from '@/ui/locale/i18n';
import { customKindName, isBuiltInKind } from '../record/kinds';

/** What a group is called. */
export const aboutMeKindName = (kind: string, { t }: I18n): string =>
  isBuiltInKind(kind) ? t(`aboutMe.kinds.${kind}`) : (customKindName(kind) ?? kind);
