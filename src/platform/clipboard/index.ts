import { setStringAsync } from 'expo-clipboard';
import type { Clipboard } from './types';

export const clipboard: Clipboard = { copy: (text) => setStringAsync(text).catch(() => false) };
