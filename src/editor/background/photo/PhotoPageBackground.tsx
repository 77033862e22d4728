import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { to } from '@/ui/motion/steps';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';

const FADE_MS = 180;

type Props = { uri: string | null; width: number; height: number };

/** The rendered photo behind the page. A new one fades in over the old one. */
export function PhotoPageBackground({ uri, width, height }: Props) {
  const [currentUri, setCurrentUri] = useState(uri);
  const [previousUri, setPreviousUri] = useState<string | null>(null);
  if (uri !== currentUri) {
    setPreviousUri(currentUri);
    setCurrentUri(uri);
  }
  const box = [styles.picture, { width, height }];
  return (
    <View style={box} testID="photo-page-background" pointerEvents="none">
      {previousUri && currentUri && <Image source={{ uri: previousUri }} style={box} resizeMode="cover" />}
      {currentUri && (
        <FadingPicture
          key={currentUri}
          uri={currentUri}
          width={width}
          height={height}
          onShown={() => setPreviousUri(null)}
        />
      )}
    </View>
  );
}

function FadingPicture({ uri, width, height, onShown }: Props & { uri: string; onShown: () => void }) {
  const reduceMotion = usePrefersReducedMotion();
  const [isLoaded, setIsLoaded] = useState(false);
  const opacity = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  useEffect(() => {
    if (!isLoaded) return undefined;
    opacity.set(reduceMotion ? 1 : to(1, FADE_MS));
    const timer = setTimeout(onShown, FADE_MS);
    return () => clearTimeout(timer);
  }, [isLoaded, reduceMotion, opacity, onShown]);

  return (
    <Animated.Image
      source={{ uri }}
      onLoad={() => setIsLoaded(true)}
      style={[styles.picture, { width, height }, style]}
      resizeMode="cover"
    />
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, start: 0 },
});
