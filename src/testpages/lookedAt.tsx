/** A placeholder. `npm run look -- src/some/Piece.tsx` replaces it with that file. */
export default function LookedAt() {
  return null;
}
