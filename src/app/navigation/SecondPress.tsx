import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { useStands } from '@/ui/motion/useStands';
import type { NavigationRef } from './routes';

type Press = { x: number; y: number; at: number; screen: string | undefined };

/** How far two presses of one finger lie apart at most. */
const REACH = 32;
/** An entry is stored before it closes, which may take a slow phone a while. */
const LEADS_ON_FOR_MS = 5000;

/**
 * Catches the second press of an impatient hand where the first one led to another screen. It would fall on whatever
 * stands at that place there: Back lies on the streak, and an entry on its own photo.
 */
export function SecondPress({
  navigationRef,
  children,
}: {
  navigationRef: NavigationRef;
  children: ReactNode;
}) {
  const last = useRef<Press>(null);
  const [press, setPress] = useState<Press>();
  useEffect(
    () =>
      navigationRef.addListener('state', () => {
        const before = last.current;
        if (!before || navigationRef.getCurrentRoute()?.key === before.screen) return;
        if (Date.now() - before.at < LEADS_ON_FOR_MS) setPress(before);
      }),
    [navigationRef],
  );

  function remember({ nativeEvent }: GestureResponderEvent) {
    const screen = navigationRef.getCurrentRoute()?.key;
    last.current = { x: nativeEvent.pageX, y: nativeEvent.pageY, at: Date.now(), screen };
    return false;
  }
  return (
    <View style={styles.fill} onStartShouldSetResponderCapture={remember}>
      {children}
      {press && <Cover key={press.at} {...press} />}
    </View>
  );
}

function Cover({ x, y }: Press) {
  const stands = useStands();
  return !stands && <View style={[styles.cover, { left: x - REACH, top: y - REACH }]} />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { position: 'absolute', width: 2 * REACH, height: 2 * REACH },
});
