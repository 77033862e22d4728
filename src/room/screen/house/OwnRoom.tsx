import { catNameKey } from '@/care/rules/catName';
import { getRoomItem } from '@/room/catalogue/furniture';
import { roofPerch } from '@/room/companion/carry/roofPerch';
import { RoomCompanion } from '@/room/companion/RoomCompanion';
import { floorObstacles, pieceDepths } from '@/room/furniture/floorObstacles';
import { resolveRoom } from '@/room/model/resolveRoom';
import { lampGlows } from '@/room/scene/light/lampGlows';
import { useRoomLightSwitch } from '@/room/scene/light/switch/useRoomLightSwitch';
import { useRoomSceneLighting } from '@/room/scene/light/useRoomLighting';
import { ROOM_CHARACTER_DESIGN_WIDTH } from '@/room/scene/measures';
import { RoomScene } from '@/room/scene/RoomScene';
import { moveNollo } from '@/room/state/markers';
import { roomLook } from '@/room/state/room';
import { useRoom } from '@/room/state/roomState';
import { useSettings } from '@/ui/locale/SettingsContext';
import { usePrefersReducedMotion } from '@/ui/motion/usePrefersReducedMotion';
import { InertView } from '@/ui/views/InertView';
import { AsideForCare } from '../care/AsideForCare';
import { Region } from '../Region';
import { useRoomScreen } from '../RoomScreenContext';
import { CatSpeech } from '../speech/CatSpeech';
import { HOME_SPOT } from './homeSpot';
import { useOwnFurniture } from './useOwnFurniture';
import { useCatDepth } from './useCatDepth';
import { useHouseLook } from './useHouseLook';

/** The user's own house, with the cat at home. */
export function OwnRoom() {
  const {
    layout,
    lighting,
    idleCount,
    signals,
    speech,
    follow,
    tutorial,
    care,
    tapCat,
    catHops,
    roofDropTurn,
    mode,
    editor,
  } = useRoomScreen();
  const { room } = layout;
  const look = useHouseLook();
  const placements = tutorial.furnish(useRoom(({ look: { placements: placed } }) => placed));
  const spot = useRoom(({ nolloSpot }) => nolloSpot) ?? HOME_SPOT;
  const character = useRoom((state) => state.character);
  const outfit = useRoom((state) => state.outfit);
  const reduceMotion = usePrefersReducedMotion();
  const { t } = useSettings().i18n;
  const sceneLighting = useRoomSceneLighting(lighting, look.roof, !reduceMotion);
  const lightSwitch = useRoomLightSwitch({
    lighting,
    setRoomLight: (next) => roomLook.setRoomLight(next),
    sayFrom: speech.sayFrom,
    reduceMotion,
  });

  const pieces = resolveRoom(placements, getRoomItem, room);
  const furniture = useOwnFurniture(placements, pieces);
  const [depth, setDepth] = useCatDepth(spot);
  const halfWidth = (ROOM_CHARACTER_DESIGN_WIDTH * room.scale) / room.width / 2;
  const cat = {
    id: 'nollo',
    y: depth,
    node: (
      <RoomCompanion
        key="nollo"
        room={room}
        spot={spot}
        perch={roofPerch(look.roof.shape, room, halfWidth)}
        bounce={!reduceMotion}
        draggable
        held={signals.dragId}
        furniture={floorObstacles(pieces, room)}
        depths={pieceDepths(pieces)}
        onDepth={setDepth}
        onMove={(next) => void moveNollo(next)}
        watchFree={idleCount.watchFree}
        follow={follow}
        {...tutorial.cat}
        onTap={tapCat}
        hops={catHops}
        careHold={care.shown}
        onCareStood={care.stood}
        unseen={care.visit?.isDrawn}
        character={character}
        outfit={outfit}
        accessibilityLabel={t(catNameKey(character))}
        testID="nollo"
      />
    ),
  };
  return (
    <InertView inert={care.shown}>
      <RoomScene
        {...look}
        layout={layout}
        lighting={sceneLighting}
        lightSwitch={lightSwitch}
        occupants={[...furniture.occupants, cat]}
        overRoom={
          <>
            {furniture.marks}
            <CatSpeech spot={spot} />
          </>
        }
        glows={lampGlows(pieces, room)}
        yard={
          !tutorial.isOn &&
          mode === 'home' && (
            <AsideForCare care={care}>
              <Region name="yard" />
            </AsideForCare>
          )
        }
        roofDropTurn={roofDropTurn}
        onPeek={mode === 'edit' ? editor.clearSelection : undefined}
        surfaceSwap={reduceMotion ? 'cut' : 'crossfade'}
      />
    </InertView>
  );
}
