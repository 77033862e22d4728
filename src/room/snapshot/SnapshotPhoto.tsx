import { Image, type ImageProps } from 'react-native';
import { useMediaDisplayUri } from '@/data/media/useMediaDisplayUri';
import { snapshotFileName } from '@/data/snapshots/RoomSnapshotRecord';

type Props = Omit<ImageProps, 'source' | 'src'> & { filename: string };

/** A stored picture of the room. */
export function SnapshotPhoto({ filename, ...image }: Props) {
  const uri = useMediaDisplayUri('roomPhoto', snapshotFileName(filename));
  return <Image resizeMode="cover" fadeDuration={0} {...image} source={{ uri: uri ?? undefined }} />;
}
