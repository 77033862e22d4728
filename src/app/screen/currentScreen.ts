import { createStore } from '@/app/runtime/store';
import { useStore } from '@/app/runtime/useStore';

/** The innermost screen in front; "" until the navigation is ready. */
export const currentScreen = createStore('');

const updateCurrentScreen = (name: string) => currentScreen.set(name);

export const useCurrentScreen = () => ({ currentScreenName: useStore(currentScreen), updateCurrentScreen });
