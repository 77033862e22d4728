import { cutout } from '@/platform/cutout';
import App from '@/app/launch/App';

const LIKE = 40;

/** Takes whatever has the colour of the first pixel for the background. */
async function removePlainBackground(uri: string) {
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('No canvas');
  context.drawImage(picture, 0, 0);
  const pixels = context.getImageData(0, 0, picture.width, picture.height);
  const { data } = pixels;
  const [red = 0, green = 0, blue = 0] = data;
  for (let at = 0; at < data.length; at += 4) {
    const [r = 0, g = 0, b = 0] = data.subarray(at, at + 3);
    if (Math.abs(r - red) + Math.abs(g - green) + Math.abs(b - blue) < LIKE) data[at + 3] = 0;
  }
  context.putImageData(pixels, 0, 0);
  return { uri: URL.createObjectURL(await canvas.convertToBlob()) };
}

cutout.connect(removePlainBackground);

/** The app on a device that can tell a photo's subject from a plain background. */
export default App;
