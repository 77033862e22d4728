import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { STARTER_ROOF } from '@/room/catalogue/roofs';
import { STARTER_WINDOW } from '@/room/catalogue/surfaceLines';
import { roomLighting, roofTintFor } from '@/room/scene/light/roomLighting';
import { RoomYardLight } from '@/room/scene/light/RoomYardLight';
import { ROOF_BLOCK } from '@/room/scene/roof/roofBlock';
import { RoomRoof, RoomRoofEave } from '@/room/scene/roof/RoomRoof';
import { sceneLayout } from '@/room/scene/sceneLayout';
import { GROUND_PALETTES, SKY_PALETTES } from '@/room/scene/sky/palettes';
import { SkyBackground } from '@/room/scene/sky/SkyBackground';
import { SkyFall } from '@/room/scene/sky/SkyFall';
import type { SkyPhase, SkyState, SkyWeather } from '@/room/scene/sky/types';
import { RoomWindows } from '@/room/scene/windows/RoomWindows';
import { RoomYard } from '@/room/scene/yard/RoomYard';

const PHASES: SkyPhase[] = ['day', 'sunset', 'night'];
const WEATHERS: Omit<SkyState, 'phase'>[] = [
  { season: 'default', weather: 'clear' },
  { season: 'default', weather: 'rain' },
  { season: 'autumn', weather: 'clear' },
  { season: 'autumn', weather: 'rain' },
  { season: 'winter', weather: 'clear' },
  { season: 'winter', weather: 'snow' },
  { season: 'winter', weather: 'heavySnow' },
];
const SKIES = PHASES.flatMap((phase) => WEATHERS.map((rest): SkyState => ({ phase, ...rest })));

const nameOf = ({ phase, season, weather }: SkyState) => `${phase} ${season} ${weather}`;

/** Every sky that can occur, side by side; a press shows one alone. */
export default function Skies() {
  const screen = useWindowDimensions();
  const [chosen, choose] = useState<SkyState>();
  if (chosen)
    return (
      <Pressable onPress={() => choose(undefined)}>
        <Outside {...screen} {...chosen} />
      </Pressable>
    );
  const width = screen.width / WEATHERS.length;
  return (
    <View style={styles.sheet} testID="skies">
      {SKIES.map((sky) => (
        <Pressable key={nameOf(sky)} testID={nameOf(sky)} onPress={() => choose(sky)}>
          <Outside width={width} height={screen.height / PHASES.length} {...sky} />
        </Pressable>
      ))}
    </View>
  );
}

type OutsideProps = SkyState & { width: number; height: number };

function Outside({ width, height, phase, weather, season }: OutsideProps) {
  const isWet = weather !== 'clear';
  const wetness = useSharedValue(isWet ? 1 : 0);
  const lighting = roomLighting({ phase, season, light: 'on', mode: 'room', enabled: true });
  const palettes = SKY_PALETTES[phase];
  const sky: SkyWeather = {
    clear: palettes.clear,
    overcast: palettes[weather],
    palette: palettes[weather],
    wetness,
    showWet: isWet,
    ground: GROUND_PALETTES[season],
  };
  const { room, sky: skyHeight, apron } = sceneLayout(width, height);
  const { scale } = room;
  const skyBox = { width, height: skyHeight };
  const yard = { width, height: apron };
  const house = { start: 0, width };
  const roof = { room, tint: roofTintFor(lighting, STARTER_ROOF) ?? undefined };
  return (
    <View style={{ width, height }}>
      <SkyBackground sky={skyBox} scale={scale} weather={sky} />
      <View style={{ marginTop: skyHeight - ROOF_BLOCK.height * scale }}>
        <RoomRoof {...roof} />
      </View>
      <View style={[styles.house, { height: room.height }]}>
        <RoomWindows {...sky} room={room} window={STARTER_WINDOW.tile} outside={sky.clear.bottom} />
        <RoomRoofEave {...roof} />
      </View>
      <View>
        <RoomYard yard={yard} scale={scale} weather={sky} tint={lighting.yardTint} house={house} />
        {lighting.yardLight && <RoomYardLight yard={yard} house={house} scale={scale} />}
      </View>
      <SkyFall weather={sky} sky={skyBox} scale={scale} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', width: '100%' },
  house: { backgroundColor: '#FFF3DA' },
});
