import { memoryOfSkies, openingSky, panningSky, restingSky, zoomingSky } from './aboutMe.ts';
import { allEntries } from './allEntries.ts';
import { backingUp, restoring } from './backup.ts';
import { codeAtStart } from './codeAtStart.ts';
import { draggingItem } from './draggingItem.ts';
import { drawingAgain, drawingLine } from './drawing.ts';
import { entryBodies } from './entryBodies.ts';
import type { Figure } from './figure.ts';
import { carryingCat, draggingPiece } from './fullRoom.ts';
import { keyToLetter } from './keyToLetter.ts';
import {
  firstList,
  listOfFound,
  matches,
  openingAlbum,
  openingNewAlbum,
  scrollingList,
  scrollingMonths,
} from './journals.ts';
import { manyFiles } from './manyFiles.ts';
import { manyRows } from './manyRows.ts';
import { openingEmpty, openingFull, openingFullRoom, openingRoom } from './opening.ts';
import { openingFirstRun } from './openingFirstRun.ts';
import { openingEntry } from './openingEntry.ts';
import { openingStickers } from './openingStickers.ts';
import { chasingLight, flyingBubbles } from './playingCat.ts';
import { panningSea } from './panningSea.ts';
import { printingBook } from './printing.ts';
import { memoryOfPrintedRecap, printingRecap } from './printingRecap.ts';
import { printingThanks } from './printingThanks.ts';
import { recapOfYear } from './recap.ts';
import { restingRoom } from './restingRoom.ts';
import { savedEntries } from './savedEntries.ts';
import { openingSeason, scrollingSeason } from './season.ts';
import { smallPhoto } from './smallPhoto.ts';
import { stickerGrid } from './stickerGrid.ts';
import { jarAtRest, jarStep, scrollingJar } from './stickerJar.ts';
import { streakAfterEntry, streakOfTenYears } from './streak.ts';
import { firstSync, keyWhileSyncing, syncOfNothing } from './syncing.ts';
import { foldingNote, openingJar } from './thanksJar.ts';
import { openingTreasureBook } from './treasureBook.ts';
import { contextOfQuestion, layingOutStars, panningStars } from './universe.ts';
import { restingVillage, scrollingStreet } from './village.ts';
import { visitingFriend } from './visits.ts';

/** What `npm run bench` takes: one line a figure. */
export const figures: Figure[] = [
  manyRows,
  manyFiles,
  entryBodies,
  savedEntries,
  allEntries,
  backingUp,
  restoring,
  codeAtStart,
  openingEmpty,
  openingFull,
  openingRoom,
  openingFullRoom,
  openingFirstRun,
  keyToLetter,
  openingEntry,
  firstList,
  listOfFound,
  matches,
  scrollingList,
  scrollingMonths,
  openingAlbum,
  openingNewAlbum,
  streakOfTenYears,
  streakAfterEntry,
  smallPhoto,
  stickerGrid,
  openingStickers,
  jarStep,
  jarAtRest,
  scrollingJar,
  draggingItem,
  drawingLine,
  drawingAgain,
  printingBook,
  printingRecap,
  memoryOfPrintedRecap,
  printingThanks,
  carryingCat,
  draggingPiece,
  restingRoom,
  chasingLight,
  flyingBubbles,
  firstSync,
  syncOfNothing,
  keyWhileSyncing,
  openingJar,
  foldingNote,
  openingSeason,
  scrollingSeason,
  visitingFriend,
  openingTreasureBook,
  scrollingStreet,
  restingVillage,
  recapOfYear,
  openingSky,
  panningSky,
  zoomingSky,
  panningSea,
  restingSky,
  memoryOfSkies,
  layingOutStars,
  panningStars,
  contextOfQuestion,
];
