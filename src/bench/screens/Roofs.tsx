import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ROOF_CATALOG, type RoofLook } from '@/room/catalogue/roofs';
import { ROOM_DESIGN } from '@/room/model/roomDesign';
import { roomLighting, roofTintFor, type RoomLight } from '@/room/scene/light/roomLighting';
import { ROOF_BLOCK } from '@/room/scene/roof/roofBlock';
import { RoomRoof, RoomRoofEave } from '@/room/scene/roof/RoomRoof';
import { SKY_PALETTES } from '@/room/scene/sky/palettes';
import type { SkyPhase } from '@/room/scene/sky/types';

const HOURS: { phase: SkyPhase; light: RoomLight }[] = [
  { phase: 'day', light: 'on' },
  { phase: 'night', light: 'on' },
  { phase: 'night', light: 'off' },
];

/** Every roof by day, by night with the light on, and with the light off. */
export default function Roofs() {
  const width = useWindowDimensions().width / HOURS.length;
  return (
    <ScrollView testID="roofs">
      {ROOF_CATALOG.map((roof) => (
        <View key={roof.id} style={styles.row}>
          {HOURS.map((hour) => (
            <Gable key={`${hour.phase} ${hour.light}`} width={width} look={roof} {...hour} />
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

type GableProps = { width: number; look: RoofLook; phase: SkyPhase; light: RoomLight };

function Gable({ width, look, phase, light }: GableProps) {
  const state = roomLighting({ phase, light, mode: 'room', enabled: true, season: 'default' });
  const tint = roofTintFor(state, look) ?? undefined;
  const room = { width, scale: width / ROOM_DESIGN.width };
  return (
    <View style={{ width, backgroundColor: SKY_PALETTES[phase].clear.bottom }}>
      <View style={{ paddingTop: 8 }}>
        <RoomRoof room={room} look={look} tint={tint} />
      </View>
      <View style={[styles.wall, { height: ROOF_BLOCK.height * 0.35 * room.scale }]}>
        <RoomRoofEave room={room} look={look} tint={tint} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  wall: { backgroundColor: '#FFF3DA' },
});
