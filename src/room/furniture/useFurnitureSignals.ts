import { useState } from 'react';
import { makeMutable } from 'react-native-reanimated';
import type { DropBox, FurnitureSignals } from './types';

const NO_BOXES: readonly DropBox[] = [];

export const useFurnitureSignals = (): FurnitureSignals =>
  useState(() => ({
    markId: makeMutable(''),
    markX: makeMutable(0),
    markTop: makeMutable(0),
    dragId: makeMutable(''),
    hostId: makeMutable(''),
    hostX: makeMutable(0),
    hostY: makeMutable(0),
    revealing: makeMutable(false),
    hint: makeMutable(-1),
    overBin: makeMutable(false),
    overStore: makeMutable(false),
    holdId: makeMutable(''),
    holdX: makeMutable(0),
    holdTop: makeMutable(0),
    hold: makeMutable(0),
    dropBoxes: makeMutable(NO_BOXES),
  }))[0];
