import { expect, it } from 'vitest';
import { floatingBarBottom, floatingBarReach } from './floatingBar';

it('leaves the right space below the floating bar on Android phones and iPhones', () => {
  expect([floatingBarBottom(0), floatingBarBottom(24)]).toEqual([12, 32]);
  expect([floatingBarBottom(34, 'ios'), floatingBarBottom(10, 'ios'), floatingBarReach(34, 'ios')]).toEqual([
    23, 12, 81,
  ]);
});
