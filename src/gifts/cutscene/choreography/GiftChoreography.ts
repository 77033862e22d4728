import type { RareStep } from '@/gifts/catalogue/types';
import type { CutsceneBuilder } from '../plan/createCutsceneBuilder';
import type { CutsceneSegment, Side } from '../plan/GiftCutscenePlan';

/** A way in. Without a side it comes from either. */
export type ChoreographyEntrance = { id: string; side: Side | null };

export type ChoreographyRare = {
  id: string;
  kind: 'rare' | 'rare2';
  chance: number;
  sequence?: readonly RareStep[];
  /** It is a way in. */
  entrance?: boolean;
  side?: Side | null;
};

type Scene = [builder: CutsceneBuilder, entrance: ChoreographyEntrance, rare: ChoreographyRare | null];

/** How a friend visits. What it does in the end is the same for all. */
export type GiftChoreography = {
  entrances: readonly ChoreographyEntrance[];
  rares: readonly ChoreographyRare[];
  /** Gives the way in. */
  arrive: (...scene: Scene) => CutsceneSegment;
  beats: (...scene: Scene) => void;
};
