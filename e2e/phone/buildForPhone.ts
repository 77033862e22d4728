import { build } from '../../scripts/buildApp.ts';
import { SERVER } from './native/networkParts.ts';

/** The folder of the build that the phone tests run. */
export const PHONE_BUILD = process.env.NOLLO_PHONE_BUILD ?? 'dist/phone';

export default () =>
  build('android', PHONE_BUILD, {
    hasTestPages: true,
    isReadable: true,
    server: SERVER,
    googleClient: 'nollo',
  });
