import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { getRoomItem } from '@/room/catalogue/furniture';
import { STARTER_ROOF } from '@/room/catalogue/roofs';
import { STARTER_WINDOW } from '@/room/catalogue/surfaceLines';
import type { RoomPlacement } from '@/room/model/placements';
import { resolveRoom } from '@/room/model/resolveRoom';
import { ROOM_DESIGN, roomMetrics } from '@/room/model/roomDesign';
import { starterSetPlacements } from '@/room/model/starterSet';
import { lampGlows } from '@/room/scene/light/lampGlows';
import { lightSwitchTap, roomLighting, roofTintFor, type RoomLight } from '@/room/scene/light/roomLighting';
import { RoomDim, RoomLampShades, type RoomDimPaint } from '@/room/scene/light/RoomDim';
import { RoomLightSwitch } from '@/room/scene/light/switch/RoomLightSwitch';
import { RoomLightSwitchDot } from '@/room/scene/light/switch/RoomLightSwitchDot';
import { RoomYardLight } from '@/room/scene/light/RoomYardLight';
import { useRoomLightFade } from '@/room/scene/light/fade/useRoomLightFade';
import { useRoomLightSwitch } from '@/room/scene/light/switch/useRoomLightSwitch';
import { ROOF_BLOCK } from '@/room/scene/roof/roofBlock';
import { RoomRoof, RoomRoofEave } from '@/room/scene/roof/RoomRoof';
import { GROUND_PALETTES, SKY_PALETTES } from '@/room/scene/sky/palettes';
import type { SkyPhase } from '@/room/scene/sky/types';
import { RoomWindows } from '@/room/scene/windows/RoomWindows';
import { tintGround } from '@/room/scene/yard/tintGround';

const FURNISHED: readonly RoomPlacement[] = [
  ...starterSetPlacements(),
  { kind: 'floor', instanceId: 'low', itemId: 'mushroom-lamp', roomId: 'room-1', x: 0.15, y: 0.3 },
];

/** The room with its light switch: by day, and by night with both ways to paint the dark. */
export default function NightRooms() {
  const width = useWindowDimensions().width / 4;
  return (
    <View style={styles.row} testID="rooms">
      <House width={width} phase="day" startsWith="on" />
      <House width={width} phase="night" startsWith="on" />
      <House width={width} phase="night" startsWith="off" />
      <House width={width} phase="night" startsWith="off" paint="alpha" />
    </View>
  );
}

type Props = { width: number; phase: SkyPhase; startsWith: RoomLight; paint?: RoomDimPaint };

function House({ width, phase, startsWith, paint = 'multiply' }: Props) {
  const [light, setLight] = useState(startsWith);
  const circumstances = { phase, light, mode: 'room', enabled: true } as const;
  const state = roomLighting({ ...circumstances, season: 'default' });
  const roofTint = roofTintFor(state, STARTER_ROOF) ?? undefined;
  const fade = useRoomLightFade({ ...state, roofTint, fades: true, roofIdentity: STARTER_ROOF.id });
  const lightSwitch = useRoomLightSwitch({
    lighting: { ...state, enabled: true, phase, tap: lightSwitchTap(circumstances) },
    setRoomLight: setLight,
    sayFrom: () => undefined,
    reduceMotion: false,
  });

  const room = roomMetrics(width, (width * ROOM_DESIGN.height) / ROOM_DESIGN.width);
  const pieces = resolveRoom(FURNISHED, getRoomItem, room);
  const lamps = { glows: lampGlows(pieces, room), room, fade: fade.darkStyle };
  const windowArt = STARTER_WINDOW.tile;
  const sky = SKY_PALETTES[phase].clear.bottom;
  const lawn = tintGround(GROUND_PALETTES.default, state.yardTint);
  return (
    <View style={{ width, backgroundColor: sky, paddingTop: 12 }}>
      <RoomRoof room={room} tint={roofTint} />
      <View style={{ width, height: room.height }}>
        <View style={[styles.wall, { height: room.height - room.floor }]} />
        <View style={[styles.floor, { height: room.floor }]} />
        <RoomWindows room={room} window={windowArt} outside={sky} />
        <RoomLightSwitch {...lightSwitch} on={light === 'on'} room={room} windowArt={windowArt} />
        {pieces.map(({ placement, item, box }) => (
          <Image key={placement.instanceId} source={item.source} style={[styles.piece, box]} />
        ))}
        {fade.dimShown && <RoomDim {...lamps} paint={paint} />}
        {fade.dimShown && <RoomLampShades {...lamps} />}
        {fade.dimShown && <RoomLightSwitchDot room={room} windowArt={windowArt} fade={fade.darkStyle} />}
        <RoomRoofEave room={room} tint={roofTint} />
      </View>
      <View style={{ height: ROOF_BLOCK.height * room.scale, backgroundColor: lawn.ground }}>
        {fade.yardLightShown && (
          <RoomYardLight
            yard={{ width, height: ROOF_BLOCK.height * room.scale }}
            house={{ start: 0, width }}
            scale={room.scale}
            fade={fade.yardLightStyle}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  wall: { backgroundColor: '#FFF3DA' },
  floor: { backgroundColor: '#F4DDC8' },
  piece: { position: 'absolute' },
});
