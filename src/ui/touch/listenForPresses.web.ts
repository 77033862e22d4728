import { attachListeners } from 'react-native-web/dist/modules/useResponderEvents/ResponderSystem.js';

/**
 * Makes React Native Web listen for presses and drags. By itself, it only does so if a flag in `window` isn't set. But
 * when a page is reloaded, Safari runs the old page's last effects while `window` is already the new one, and they set
 * that flag there. Entries then couldn't be opened.
 */
export function listenForPresses(): void {
  Reflect.deleteProperty(window, '__reactResponderSystemActive');
  attachListeners();
}
