import { careDockLayout } from '@/care/window/dockLayout';
import { ROOM_CHARACTER_DESIGN_WIDTH } from '@/room/scene/measures';
import type { SceneLayout } from '@/room/scene/sceneLayout';
import { careZoom, type Point, type Size } from './careZoom';

type Options = {
  scene: SceneLayout;
  /** The whole screen, and how wide the dock is that stands beside the cat; 0 when it lies below. */
  screen: Size;
  side: number;
  insets: { top: number; bottom: number };
  /** Where the cat stands, in shares of the room's width and of its floor. */
  stand: Point;
};

/** Everything that care needs to know of the screen, for a cat that stands there. `screen` is the part of it that the cat has. */
export function careView({ scene, screen: whole, side, insets, stand }: Options) {
  const screen = { width: whole.width - side, height: whole.height };
  const { room, sky } = scene;
  const feet = { x: stand.x * room.width, y: sky + room.height - stand.y * room.floor };
  const size = ROOM_CHARACTER_DESIGN_WIDTH * room.scale;
  const dock = careDockLayout({
    screenHeight: screen.height,
    safeTop: insets.top,
    safeBottom: insets.bottom,
    isBeside: side > 0,
  });
  const dockTop = side > 0 ? screen.height : screen.height - dock.height;
  const zoom = careZoom({
    screen,
    sceneWidth: scene.width,
    sceneHeight: scene.height,
    safeTop: insets.top,
    dockTop,
    feet,
    characterHeight: size,
  });
  return { whole, side, screen, dock, dockTop, zoom, from: { ...feet, size }, size: size * zoom.scale };
}

export type CareView = ReturnType<typeof careView>;
