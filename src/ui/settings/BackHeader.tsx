import { SettingsHeader } from './SettingsHeader';

export const BackHeader = (props: {
  title: string;
  onBack: () => void;
  backAccessibilityLabel: string;
  testID?: string;
}) => (
  <SettingsHeader
    title={props.title}
    testID={props.testID}
    action={{
      icon: 'back',
      onPress: props.onBack,
      accessibilityLabel: props.backAccessibilityLabel,
      testID: props.testID && `${props.testID}-back`,
    }}
  />
);
