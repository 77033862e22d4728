import { AlphaType, ColorType, Skia } from '@shopify/react-native-skia';
import { type Action, manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import { Image } from 'react-native';
import type { Images, ImageStep } from './types';

export type { ImageFormat, Images, ImageStep, Picture, Pixels } from './types';

export const images: Images = {
  change: (uri, steps, { format, quality }) =>
    manipulateAsync(uri, steps.map(actionOf), {
      format: format === 'png' ? SaveFormat.PNG : SaveFormat.JPEG,
      compress: quality,
    }),
  sizeOf: (uri) => Image.getSize(uri),
  async pixelsOf(uri) {
    const image = Skia.Image.MakeImageFromEncoded(await Skia.Data.fromURI(uri));
    if (!image) throw new Error('The picture could not be decoded');
    const width = image.width();
    const height = image.height();
    const format = { width, height, colorType: ColorType.RGBA_8888, alphaType: AlphaType.Unpremul };
    const data = image.readPixels(0, 0, format);
    image.dispose();
    if (!(data instanceof Uint8Array)) throw new Error('The picture could not be read');
    return { width, height, data };
  },
};

function actionOf(step: ImageStep): Action {
  if (!('crop' in step)) return step;
  const { x, y, width, height } = step.crop;
  return { crop: { originX: x, originY: y, width, height } };
}
