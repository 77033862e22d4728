import { Image } from 'react-native';
import { scenesArt } from '@/ui/art/scenes.generated';

const BOX = { width: 64, height: 61 };

// TODO: the living cat of the room, as it is dressed, while there is a room.
export const SettingsHeaderNollo = ({ accessibilityLabel }: { accessibilityLabel: string }) => (
  <Image
    testID="settings-header-nollo-static"
    source={scenesArt['nollo/nollo-full-body'].source}
    resizeMode="contain"
    accessible
    accessibilityLabel={accessibilityLabel}
    style={BOX}
  />
);
