import type { DatabaseSync } from 'node:sqlite';
import { VILLAGE_FEELINGS } from '../../src/village/rules/feelings.ts';
import { newId, type VillageCall, type Villager } from './villager.ts';

type Spot = [itemId: string, kind: 'floor' | 'wall', x: number, y: number];

const COSY: Spot[] = [
  ['bookshelf', 'floor', 0.75, 0.9],
  ['armchair', 'floor', 0.2, 0.74],
  ['cozy-wood-rug', 'floor', 0.5, 0.4],
  ['leafy-plant', 'floor', 0.1, 0.3],
  ['heart-picture', 'wall', 0.5, 0.6],
];
const BRIGHT: Spot[] = [
  ['writing-desk', 'floor', 0.25, 0.88],
  ['standing-mirror', 'floor', 0.8, 0.9],
  ['cozy-wood-rug', 'floor', 0.5, 0.4],
  ['yarn-basket', 'floor', 0.84, 0.24],
  ['bunting', 'wall', 0.5, 0.75],
];

/** First neighbours, so that no village begins empty. */
const NEIGHBOURS = [
  { name: 'Hana', code: 'HANA-0001', roof: 'heart-cottage-sky', character: 'skin-tuxedo', room: COSY },
  { name: 'Sami', code: 'SAM1-0002', roof: 'chimney-moss', character: 'skin-orange', room: BRIGHT },
  { name: 'Theo', code: 'THE0-0003', roof: 'heart-cottage-rose', character: 'skin-grey', room: COSY },
  { name: 'Emma', code: 'EMMA-0004', roof: 'night-gable-plum', character: 'skin-siamese', room: BRIGHT },
  { name: 'Nico', code: 'N1C0-0005', roof: 'scalloped-coral', character: 'skin-cow', room: COSY },
];

/** Lets them move in with the first who asks. */
export function settleNeighbours(database: DatabaseSync): void {
  const settle = database.prepare(
    "INSERT OR IGNORE INTO villager (id, user, code, name, privacy, time_zone) VALUES (?, ?, ?, ?, 'everyone', 'UTC')",
  );
  const build = database.prepare('INSERT OR IGNORE INTO village_house VALUES (?, ?, ?, ?)');
  for (const [at, { name, code, roof, character, room }] of NEIGHBOURS.entries()) {
    const id = `neighbour-${at}`;
    const placements = room.map(([itemId, kind, x, y], piece) => ({
      kind,
      instanceId: `piece-${piece}`,
      itemId,
      roomId: 'room-1',
      x,
      y,
    }));
    const look = { placements, roof, floor: null, wall: null, window: null };
    const house = { look, nollo: { character, outfit: {} }, owned: [], plus: true };
    settle.run(id, `neighbour:${at}`, code, name);
    build.run(id, newId(), at, JSON.stringify(house));
  }
}

/** A neighbour who lives here already sends a cat and a present to each new friend. */
export function welcomeFriend({ database, me }: VillageCall, friend: Villager): void {
  const at = NEIGHBOURS.findIndex((_, index) => friend.id === `neighbour-${index}`);
  if (at === -1) return;
  database
    .prepare('INSERT INTO village_feeling (id, sender, receiver, feeling, at) VALUES (?, ?, ?, ?, ?)')
    .run(newId(), friend.id, me.id, VILLAGE_FEELINGS[at % VILLAGE_FEELINGS.length] ?? '', Date.now());
  database
    .prepare(
      `INSERT INTO village_gift (id, sender, receiver, item, price, source, paper, ribbon, card, at)
        VALUES (?, ?, ?, 'mushroom-lamp', 60, 'shop', 'cloud', 'gold', 'hug', ?)`,
    )
    .run(newId(), friend.id, me.id, Date.now());
}
