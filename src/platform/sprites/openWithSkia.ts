import { BlendMode, FilterMode, ImageFormat, MipmapMode, Skia } from '@shopify/react-native-skia';
import { assets } from '../assets';
import { files } from '../files';
import type { OpenSpriteSheet } from './types';

export const openSpriteSheet: OpenSpriteSheet = async (file) => {
  const bytes = await files.readBytesAt(await assets.addressOf(file));
  const sheet = Skia.Image.MakeImageFromEncoded(Skia.Data.fromBytes(bytes));
  if (!sheet) throw new Error('The sheet could not be decoded');
  return {
    paint({ rect: [x, y, width, height], scale, pad, layers }) {
      const surface = Skia.Surface.Make(width * scale + 2 * pad, height * scale + 2 * pad);
      if (!surface) throw new Error('The drawing could not be painted');
      const from = Skia.XYWHRect(x, y, width, height);
      for (const layer of layers) {
        const paint = Skia.Paint();
        if (layer.color)
          paint.setColorFilter(Skia.ColorFilter.MakeBlend(Skia.Color(layer.color), BlendMode.SrcIn));
        const to = Skia.XYWHRect(pad + layer.x, pad + layer.y, width * scale, height * scale);
        surface.getCanvas().drawImageRectOptions(sheet, from, to, FilterMode.Nearest, MipmapMode.None, paint);
      }
      const picture = surface.makeImageSnapshot();
      const base64 = picture.encodeToBase64(ImageFormat.PNG, 100);
      for (const resource of [picture, surface]) resource.dispose();
      return `data:image/png;base64,${base64}`;
    },
  };
};
