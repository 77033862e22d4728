// Written by `npm run art`.
import { picture } from './picture';

export const firstRunArt = {
  'onboarding/first-run/cat-eating': picture(200, 200, () => require('../../../assets/onboarding/first-run/cat-eating.webp')),
  'onboarding/first-run/cat-happy': picture(200, 200, () => require('../../../assets/onboarding/first-run/cat-happy.webp')),
  'onboarding/first-run/cat-proud': picture(200, 200, () => require('../../../assets/onboarding/first-run/cat-proud.webp')),
  'onboarding/first-run/cat-rage': picture(200, 200, () => require('../../../assets/onboarding/first-run/cat-rage.webp')),
  'onboarding/first-run/cat-sad': picture(200, 200, () => require('../../../assets/onboarding/first-run/cat-sad.webp')),
  'onboarding/first-run/cat-sick': picture(200, 200, () => require('../../../assets/onboarding/first-run/cat-sick.webp')),
  'onboarding/first-run/cat-soso': picture(200, 200, () => require('../../../assets/onboarding/first-run/cat-soso.webp')),
  'onboarding/first-run/cat-stupid': picture(200, 200, () => require('../../../assets/onboarding/first-run/cat-stupid.webp')),
  'onboarding/first-run/cat-tired': picture(200, 200, () => require('../../../assets/onboarding/first-run/cat-tired.webp')),
  'onboarding/first-run/one-bite-donut-nollo': picture(200, 200, () => require('../../../assets/onboarding/first-run/one-bite-donut-nollo.webp')),
  'onboarding/first-run/zivi-cooling-off': picture(200, 200, () => require('../../../assets/onboarding/first-run/zivi-cooling-off.webp')),
  'onboarding/first-run/tap-paw': picture(28, 50, () => require('../../../assets/onboarding/first-run/tap-paw.webp')),
};
