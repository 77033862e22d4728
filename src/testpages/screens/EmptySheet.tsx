import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { SnapSheet } from '@/ui/modal/sheet/SnapSheet';
import { UiProviders } from '@/ui/UiProviders';

/** An empty sheet. Benchmarks compare the opening of the app's sheets with it. */
export default function EmptySheet() {
  const [isOpen, setOpen] = useState(false);
  return (
    <UiProviders colorTheme="light" locale="en">
      <Pressable
        role="button"
        testID="open"
        style={{ width: 100, height: 100 }}
        onPress={() => setOpen(true)}
      />
      {isOpen && (
        <SnapSheet heights={[520]} handle={<View />} onClosed={() => setOpen(false)} testID="empty">
          <View testID="inside" />
        </SnapSheet>
      )}
    </UiProviders>
  );
}
