/** The colors of the paper around a picture. */
export const SNAPSHOT_FRAMES = [
  { key: 'cream', paper: '#FFFDF7', labelKey: 'room.snapshot.frames.cream' },
  { key: 'lavender', paper: '#F0E8FF', labelKey: 'room.snapshot.frames.lavender' },
  { key: 'pink', paper: '#FFE5EB', labelKey: 'room.snapshot.frames.pink' },
  { key: 'sky', paper: '#F2FAFF', labelKey: 'room.snapshot.frames.sky' },
  { key: 'butter', paper: '#FEFFF2', labelKey: 'room.snapshot.frames.butter' },
] as const;

export type SnapshotFrame = (typeof SNAPSHOT_FRAMES)[number];

const [DEFAULT_SNAPSHOT_FRAME] = SNAPSHOT_FRAMES;

export const resolveSnapshotFrame = (key: string | null | undefined): SnapshotFrame =>
  SNAPSHOT_FRAMES.find((frame) => frame.key === key) ?? DEFAULT_SNAPSHOT_FRAME;
