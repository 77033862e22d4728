import { createStore } from '@/base/runtime/store';
import { useStore } from '@/base/runtime/useStore';

/** The name of the innermost visible screen; "" until the navigator is ready. */
export const currentScreen = createStore('');

const updateCurrentScreen = (name: string) => currentScreen.set(name);

export const useCurrentScreen = () => ({ currentScreenName: useStore(currentScreen), updateCurrentScreen });
