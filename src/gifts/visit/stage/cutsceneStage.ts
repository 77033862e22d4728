import type { ReactNode } from 'react';
import { Easing, makeMutable } from 'react-native-reanimated';
import { createStore, type Store } from '@/app/runtime/store';
import { pause } from '@/app/runtime/waiting/pause';
import type { Size } from '@/data/items/types';
import type { PageMotion } from '@/editor/parts/PageMotion';
import { after, to } from '@/ui/motion/steps';

export const STAGE_CARD_SCALE = 0.88;
/** Radius of the corners, as seen on the smaller page. */
const STAGE_CARD_RADIUS = 24;

const STAGE_TIMING = {
  in: 240,
  chrome: 180,
  out: 300,
  escape: 120,
  fade: 200,
  chromeBack: 160,
  drawnCap: 250,
};

/** The editor that lends its page. */
export type CutsceneStageHandle = {
  /** Tells the open entry's screen from others. */
  key: object;
  motion: Store<PageMotion | null>;
};

export type CutsceneStageRecord = {
  key: object;
  page: Size;
  /** Lies on the page and shrinks with it. */
  content: ReactNode;
  /** Lies over everything. */
  overlay: ReactNode;
  isLeaving: boolean;
  onDrawn: () => void;
  /** The user goes back, or the entry's screen has gone. */
  onEscape: () => void;
};

export type CutsceneStageSession = {
  /** The page comes back after `delay`, within `ms`. */
  scheduleBack: (delay: number, ms: number) => void;
  /** Ends it at once, when the page is back. */
  close: () => void;
  /** Settles when the page is back. */
  leave: (how: 'close' | 'escape') => Promise<void>;
};

export const cutsceneStage = createStore<CutsceneStageRecord | null>(null);

/** What the page and everything on it follow. */
export const stagePage: PageMotion = {
  scale: makeMutable(1),
  radius: makeMutable(0),
  toolsOpacity: makeMutable(1),
};
export const stageScrimOpacity = makeMutable(0);
/** Of what lies on the page. */
export const stageOpacity = makeMutable(1);

export const isCutsceneStageOpen = (): boolean => cutsceneStage.get() !== null;

type Options = Pick<CutsceneStageRecord, 'page' | 'content' | 'overlay' | 'onEscape'> & {
  reduceMotion: boolean;
};

/** Lets the page step back for a visit. Null while another one uses the stage. */
export async function openCutsceneStage(
  { key, motion }: CutsceneStageHandle,
  { reduceMotion, ...options }: Options,
): Promise<CutsceneStageSession | null> {
  if (isCutsceneStageOpen()) return null;
  let isOver = false;
  const drawn = new Promise<void>((resolve) => {
    cutsceneStage.set({ ...options, key, isLeaving: false, onDrawn: resolve });
  });
  rest();
  stageOpacity.set(reduceMotion ? 0 : 1);
  motion.set(stagePage);

  const end = () => {
    if (isOver) return;
    isOver = true;
    rest();
    stagePage.toolsOpacity.set(0);
    stagePage.toolsOpacity.set(to(1, STAGE_TIMING.chromeBack));
    cutsceneStage.set(null);
    setTimeout(() => {
      if (!isCutsceneStageOpen()) motion.set(null);
    }, STAGE_TIMING.chromeBack);
  };
  const session: CutsceneStageSession = {
    scheduleBack: (delay, ms) => {
      if (!reduceMotion) moveCard(1, 0, 0, ms, Math.max(0, delay));
    },
    close: end,
    async leave(how) {
      const ms = how === 'escape' ? STAGE_TIMING.escape : STAGE_TIMING[reduceMotion ? 'fade' : 'out'];
      cutsceneStage.set((now) => now && { ...now, isLeaving: true });
      if (how === 'escape' || reduceMotion) stageOpacity.set(to(0, ms));
      moveCard(1, 0, 0, ms);
      await pause(ms);
      end();
    },
  };

  await Promise.race([drawn, pause(STAGE_TIMING.drawnCap)]);
  if (cutsceneStage.get()?.isLeaving !== false) return session;
  if (reduceMotion) {
    moveCard(STAGE_CARD_SCALE, STAGE_CARD_RADIUS, 1, 0);
    stagePage.toolsOpacity.set(0);
    stageOpacity.set(to(1, STAGE_TIMING.fade));
  } else {
    moveCard(STAGE_CARD_SCALE, STAGE_CARD_RADIUS, 1, STAGE_TIMING.in);
    stagePage.toolsOpacity.set(to(0, STAGE_TIMING.chrome));
  }
  await pause(STAGE_TIMING.in);
  return session;
}

const CURVE = Easing.inOut(Easing.cubic);

function moveCard(scale: number, radius: number, scrim: number, ms: number, delay = 0) {
  const values = [
    [stagePage.scale, scale],
    [stagePage.radius, radius / STAGE_CARD_SCALE],
    [stageScrimOpacity, scrim],
  ] as const;
  for (const [value, target] of values) value.set(ms === 0 ? target : after(delay, to(target, ms, CURVE)));
}

function rest() {
  moveCard(1, 0, 0, 0);
  stagePage.toolsOpacity.set(1);
  stageOpacity.set(1);
}
