/** Everything that a small picture is made of, from one place. */
export * from './alive.ts';
export * from './animal.ts';
export * from './cat.ts';
export * from './coats.ts';
export * from './face.ts';
export * from './objects.ts';
export * from './palette.ts';
export * from './paws.ts';
export * from './shapes.ts';
export * from './sky.ts';
export * from './strokes.ts';
export * from './vessel.ts';
