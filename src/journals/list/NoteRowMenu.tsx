import { createContext, useContext, type ReactNode } from 'react';
import { View, type AccessibilityActionEvent } from 'react-native';
import { useSettings } from '@/ui/locale/SettingsContext';

export type RowMenuProps = {
  noteId: number;
  isPinned: boolean;
  onTogglePin: () => void;
  onDelete: () => void;
  children: ReactNode;
};

type RowActions = {
  accessibilityActions: { name: string; label: string }[];
  onAccessibilityAction: (event: AccessibilityActionEvent) => void;
};

const RowActionsContext = createContext<Partial<RowActions>>({});

/** For the part of the row that a screen reader stops at: offers there what a swipe uncovers. */
export const useRowActions = () => useContext(RowActionsContext);

/** What can be done with an entry without opening it, for those who don't swipe. */
export function NoteRowMenu({ isPinned, onTogglePin, onDelete, children }: RowMenuProps) {
  const { i18n } = useSettings();
  const actions: RowActions = {
    accessibilityActions: [
      { name: 'pin', label: i18n.t(isPinned ? 'noteActions.unpin' : 'noteActions.pin') },
      { name: 'delete', label: i18n.t('deleteNoteModal.delete') },
    ],
    onAccessibilityAction: ({ nativeEvent }) =>
      nativeEvent.actionName === 'pin' ? onTogglePin() : onDelete(),
  };
  return (
    <RowActionsContext value={actions}>
      <View>{children}</View>
    </RowActionsContext>
  );
}
