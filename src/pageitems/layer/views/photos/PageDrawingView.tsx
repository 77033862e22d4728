import { Image } from 'expo-image';
import { drawingSize, type DrawingContent } from '@/data/items/photos/drawing';
import { usePageItemFileUri } from './usePageItemFileUri';

export function PageDrawingView({ content }: { content: DrawingContent }) {
  const uri = usePageItemFileUri(content.file);
  return <Image source={uri} contentFit="contain" style={drawingSize(content)} />;
}
