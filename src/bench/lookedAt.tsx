/** `npm run look -- src/some/Piece.tsx` puts that file in place of this one. */
export default function LookedAt() {
  return null;
}
