import { StyleSheet } from 'react-native';
import { PlayedClip } from '@/streaks/art/PlayedClip';
import { clipsArt } from '@/ui/art/clips.generated';
import { useShopMotion } from './scene/useShopMotionGate';

const MAGIC = { moving: clipsArt['nollo-magician'], still: clipsArt['nollo-magician-still'] };

/** The shop's cat, which can't stop doing magic. */
export const ShopMagician = () => <PlayedClip clip={MAGIC} playing={useShopMotion()} style={styles.cat} />;

const styles = StyleSheet.create({ cat: { width: '100%', height: '100%' } });
