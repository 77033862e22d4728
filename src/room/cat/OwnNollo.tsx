import { useRoom } from '@/room/state/roomState';
import { NolloCharacter } from './NolloCharacter';

/** The cat of the user's room, in what it wears there. */
export function OwnNollo({ size }: { size: number }) {
  const character = useRoom((room) => room.character);
  const outfit = useRoom((room) => room.outfit);
  return <NolloCharacter size={size} character={character} outfit={outfit} />;
}
